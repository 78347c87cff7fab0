import { type SpawnOptions, spawn } from 'node:child_process'

/** Environment variables that keep Expo's tools from using the network and from changing tsconfig.json. */
const expoEnv = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' }

/** Runs a command, e.g. "tsc --noEmit". Its output goes to this terminal, unless `options` say otherwise. */
export function run(command: string, options: Omit<SpawnOptions, 'env'> & { env?: Record<string, string> } = {}) {
  const [program, ...words] = command.split(' ')
  const env = { ...process.env, ...expoEnv, ...options.env }
  return spawn(program, words, { stdio: ['ignore', 'inherit', 'inherit'], ...options, env })
}

export const waitForExitCode = (program: ReturnType<typeof run>) =>
  new Promise<number>((resolve, reject) => {
    program.on('error', reject)
    program.on('close', (code) => resolve(code ?? 1))
  })
