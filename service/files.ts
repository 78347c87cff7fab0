import { randomUUID } from 'node:crypto'
import type { State } from './state'

/** Keeps a file, which can be seen from then on at /cdn/ and the name that this gives. */
export function keepFile({ files }: State, type: string, bytes: Buffer) {
  const name = randomUUID()
  files.set(name, { type, bytes })
  return name
}
