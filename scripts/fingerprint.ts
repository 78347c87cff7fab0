import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/**
 * Checks whether `folder` was built from these source files in their current state, and with the current
 * `EXPO_PUBLIC_…` settings.
 */
export function checkFingerprint(sources: string[], folder: string) {
  const hash = createHash('sha256')
  for (const file of sources.filter(existsSync).flatMap(listFiles)) hash.update(file).update(readFileSync(file))
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  const now = hash.update(JSON.stringify(settings)).digest('hex')
  const stamp = `${folder}/.sources`
  return {
    isCurrent: existsSync(stamp) && readFileSync(stamp, 'utf8') === now,
    /** Call this after the folder has been built. */
    save: () => writeFileSync(stamp, now),
  }
}

function listFiles(path: string) {
  if (!statSync(path).isDirectory()) return [path]
  const entries = readdirSync(path, { recursive: true, withFileTypes: true })
  return entries.filter((entry) => entry.isFile()).map((entry) => join(entry.parentPath, entry.name))
}
