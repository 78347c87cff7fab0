/**
 * Generates the Android project in a temporary folder. This fails if an update of Expo has changed its template, so that
 * `plugins/android.js` no longer fits. Doesn't need the Android SDK.
 */

import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { run, waitForExitCode } from './run'

const folder = mkdtempSync(join(tmpdir(), 'panquo-android-'))
process.on('exit', () => rmSync(folder, { recursive: true }))
for (const source of ['app.json', 'package.json', 'plugins', 'app/images']) {
  cpSync(source, join(folder, source), { recursive: true })
}
symlinkSync(resolve('node_modules'), join(folder, 'node_modules'))
// Expo unpacks its template into TMPDIR and doesn't delete it.
const expo = run('expo prebuild -p android --no-install', { cwd: folder, env: { TMPDIR: folder } })
process.exitCode = await waitForExitCode(expo)
