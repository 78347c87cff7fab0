/**
 * Builds the app into `build/<target>`, unless its sources haven't changed since the last build. The target "kit" is
 * the web app in development mode, which has the page `/dev` with all UI components.
 *
 *     tsx scripts/build.ts web|android|kit
 */

import { readFileSync, rmSync, writeFileSync } from 'node:fs'
import { checkFingerprint } from './fingerprint'
import { run, waitForExitCode } from './run'

const EXPORT_OPTIONS = { web: '-p web', android: '-p android', kit: '-p web --dev' }
const SOURCES = [
  ...['app', 'index.ts', 'app.json', 'babel.config.js', 'metro.config.js', 'package-lock.json', '.env', '.env.local'],
  'scripts/build.ts',
]

const target = process.argv[2] as keyof typeof EXPORT_OPTIONS
const folder = `build/${target}`

const fingerprint = checkFingerprint(SOURCES, folder)
if (!fingerprint.isCurrent) {
  rmSync(folder, { recursive: true, force: true })
  const code = await waitForExitCode(run(`expo export ${EXPORT_OPTIONS[target]} --output-dir ${folder}`))
  if (code) process.exit(code)
  if (target === 'web') lazyLoadSharedCode()
  fingerprint.save()
}

/**
 * The bundler puts the code that several lazy-loaded pages share into one file, which index.html loads at the start.
 * This function changes index.html so that the file is loaded with the first of those pages. Otherwise the start would
 * get slower with each new page.
 */
function lazyLoadSharedCode() {
  const file = `${folder}/index.html`
  const html = readFileSync(file, 'utf8')
  const postponed = html.replace(
    /<script src="([^"]+__common[^"]+)" defer><\/script>/,
    `<script>
      let load
      Object.defineProperty(window, '__loadBundleAsync', {
        get: () => (chunk) => load('$1').then(() => load(chunk)),
        set: (loader) => { load = loader },
      })
    </script>`,
  )
  if (postponed === html) throw new Error(`${file} names the shared code in another way than before`)
  writeFileSync(file, postponed)
}
