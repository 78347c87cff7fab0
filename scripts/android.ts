/** Builds the app for Android and starts it on the connected phone or the running emulator. */

import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import { join } from 'node:path'
import { checkFingerprint } from './fingerprint'
import { run, waitForExitCode } from './run'

const defaultSdkFolders = [join(homedir(), 'Android/Sdk'), join(homedir(), 'Library/Android/sdk')]
const sdkFolder = process.env.ANDROID_HOME || defaultSdkFolders.find((place) => existsSync(place))

/** The files that the Android project is generated from. It is generated again when one of them changes. */
const ANDROID_PROJECT_SOURCES = [
  'app.json',
  'package-lock.json',
  'plugins',
  'app/images/launcher.png',
  '.env',
  '.env.local',
]

if (sdkFolder) {
  const settings = checkFingerprint(ANDROID_PROJECT_SOURCES, 'android')
  const code = settings.isCurrent ? 0 : await waitForExitCode(run('expo prebuild -p android --clean --no-install'))
  if (!code) settings.save()
  process.exitCode =
    code || (await waitForExitCode(run('expo run:android', { env: { ANDROID_HOME: sdkFolder }, stdio: 'inherit' })))
} else {
  console.error(
    'The Android SDK is missing. Install it (Android Studio brings it) or name its folder in ANDROID_HOME, ' +
      'then connect a phone or start an emulator. "npm start" runs the app in a browser without it.',
  )
  process.exitCode = 1
}
