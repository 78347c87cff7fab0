import { once } from 'node:events'
import { run } from './run'

/**
 * Starts a separate sample service for a test, which also serves the app. `settings` are environment variables of the
 * sample service, e.g. WEB_FOLDER for the folder of the built app. If METRO is set to the URL of a bundler, the app
 * comes from there.
 */
export async function startSampleService(settings: Record<string, string> = {}) {
  const program = run('node --import tsx service/main.ts', {
    env: { ...settings, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  process.on('exit', () => program.kill())
  // The sample service chooses a free port, and prints its URL when it is ready.
  const [line] = await Promise.race([once(program.stdout ?? program, 'data'), once(program, 'exit')])
  const address = /http\S+/.exec(line)?.[0]
  if (!address) throw new Error('The sample service has not started')
  return { address, stop: () => program.kill() }
}
