import { randomUUID } from 'node:crypto'
import type { State } from './state'

/** Keeps a file and gives the address under which it can be seen from then on. */
export function keepFile({ files }: State, type: string, bytes: Buffer) {
  const name = randomUUID()
  files.set(name, { type, bytes })
  return `/cdn/${name}`
}
