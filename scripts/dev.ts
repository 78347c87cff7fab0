import { setTimeout } from 'node:timers/promises'
import { freePort } from './freePort'
import { run } from './run'

/** The sample service in front of a bundler that builds what the page asks for and tells it what has changed. */
const port = await freePort()
const metro = `http://localhost:${port}`

// A browser has a debugger of its own: without this, Expo loads another one of 115 MB.
start(`expo start --localhost --port ${port}`, { EXPO_UNSTABLE_HEADLESS: '1' })
while (!(await fetch(metro).catch(() => false))) await setTimeout(200)
start('tsx watch service/main.ts', { METRO: metro, LOGINS: 'build/logins.json' })

/** Starts a program that ends with this one, and the other way round. */
function start(command: string, env?: Record<string, string>) {
  const program = run(command, { env })
  program.on('exit', () => process.exit())
  process.on('exit', () => program.kill())
}
