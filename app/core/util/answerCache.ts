import { settings } from '@/core/settings'
import { storage } from '@/platform/storage'
import { release } from '@/platform/system'
import { readJson } from './readJson'

interface StoredAnswer {
  /** The release that stored it: another one may expect other members. */
  version: string
  answer: unknown
}

const version = `${release}.${settings.innerVersion}`
const usedKeys = new Set<string>()

/** Answers of the service that the next start shows until the fresh ones have come, by any key. */
export const answerCache = {
  /** Nothing when there is no answer, when another release stored it, or when it cannot be read. */
  async get<T>(key: string) {
    usedKeys.add(key)
    const stored = readJson<StoredAnswer>(await storage.getItem(key).catch(() => null))
    return stored?.version === version ? (stored.answer as T) : undefined
  },

  /** Without it the next start is only slower. */
  set(key: string, answer: unknown) {
    usedKeys.add(key)
    const stored: StoredAnswer = { version, answer }
    return storage.setItem(key, JSON.stringify(stored)).catch(console.warn)
  },

  clear() {
    for (const key of usedKeys) storage.removeItem(key).catch(console.warn)
  },
}
