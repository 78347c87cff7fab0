import { once } from 'node:events'
import { freePort } from './freePort'
import { run } from './run'

/** Starts a sample service of its own for a test, with the app as `npm start` or the bundler in METRO serves it. */
export async function startService(settings: Record<string, string> = {}) {
  const port = await freePort()
  const program = run('node --import tsx service/main.ts', {
    env: { ...settings, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  process.on('exit', () => program.kill())
  // It prints its address once it can be reached.
  await Promise.race([once(program.stdout ?? program, 'data'), once(program, 'exit')])
  if (program.exitCode !== null) throw new Error('The sample service has not started')
  return { address: `http://localhost:${port}`, stop: () => program.kill() }
}
