import { type SpawnOptions, spawn } from 'node:child_process'

/** Expo's tools are to ask no network and to leave our settings as they are. */
const expo = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' }

/** Starts a program of the project, which prints into this terminal unless `options` say otherwise. */
export function run(command: string, options: Omit<SpawnOptions, 'env'> & { env?: Record<string, string> } = {}) {
  const [program, ...words] = command.split(' ')
  const env = { ...process.env, ...expo, ...options.env }
  return spawn(program, words, { stdio: ['ignore', 'inherit', 'inherit'], ...options, env })
}

/** The exit code of a program that has ended. */
export const exitOf = (program: ReturnType<typeof run>) =>
  new Promise<number>((resolve, reject) => {
    program.on('error', reject)
    program.on('close', (code) => resolve(code ?? 1))
  })
