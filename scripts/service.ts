import { once } from 'node:events'
import { run } from './run'

/** Starts a sample service of its own for a test, with the app as `npm start` or the bundler in METRO serves it. */
export async function startService(settings: Record<string, string> = {}) {
  const program = run('node --import tsx service/main.ts', {
    env: { ...settings, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  process.on('exit', () => program.kill())
  // It takes a free port, and prints its address once it can be reached.
  const [line] = await Promise.race([once(program.stdout ?? program, 'data'), once(program, 'exit')])
  const address = /http\S+/.exec(line)?.[0]
  if (!address) throw new Error('The sample service has not started')
  return { address, stop: () => program.kill() }
}
