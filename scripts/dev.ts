/**
 * Starts the development environment: the bundler, which updates the page after each change of the code, and the sample
 * service, through which the browser reaches the bundler.
 */

import { setTimeout } from 'node:timers/promises'
import { findFreePort } from './freePort'
import { run } from './run'

const port = await findFreePort()
const metroUrl = `http://localhost:${port}`

// Without EXPO_UNSTABLE_HEADLESS, Expo downloads a debugger of 115 MB. Browsers have their own.
start(`expo start --localhost --port ${port}`, { EXPO_UNSTABLE_HEADLESS: '1' })
while (!(await fetch(metroUrl).catch(() => false))) await setTimeout(200)
start('tsx watch service/main.ts', { METRO: metroUrl, LOGINS: 'build/logins.json' })

/** Starts a program. When it ends, this script ends, too, and the other way round. */
function start(command: string, env?: Record<string, string>) {
  const program = run(command, { env })
  program.on('exit', () => process.exit())
  process.on('exit', () => program.kill())
}
