import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Tells whether what lies in the folder was made of these files as they are now, with the settings of today. */
export function fingerprintOf(sources: string[], folder: string) {
  const hash = createHash('sha256')
  for (const file of sources.filter(existsSync).flatMap(filesOf)) hash.update(file).update(readFileSync(file))
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  const now = hash.update(JSON.stringify(settings)).digest('hex')
  const stamp = `${folder}/.sources`
  return {
    isCurrent: existsSync(stamp) && readFileSync(stamp, 'utf8') === now,
    /** To be called once the folder has been made anew. */
    save: () => writeFileSync(stamp, now),
  }
}

function filesOf(path: string) {
  if (!statSync(path).isDirectory()) return [path]
  const entries = readdirSync(path, { recursive: true, withFileTypes: true })
  return entries.filter((entry) => entry.isFile()).map((entry) => join(entry.parentPath, entry.name))
}
