import { randomUUID } from 'node:crypto'
import type { State } from './state'

/** Stores a file in memory and returns its name. The app can load the file from /cdn/ followed by the name. */
export function storeFile({ files }: State, type: string, bytes: Buffer) {
  const name = randomUUID()
  files.set(name, { type, bytes })
  return name
}
