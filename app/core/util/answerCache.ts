import { settings } from '@/core/settings'
import { release } from '@/platform/system'
import { storedJson } from './storedJson'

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
    const stored = await storedJson.get<StoredAnswer>(key)
    return stored?.version === version ? (stored.answer as T) : undefined
  },

  /** Without it the next start is only slower. */
  set(key: string, answer: unknown) {
    usedKeys.add(key)
    return storedJson.set(key, { version, answer } satisfies StoredAnswer)
  },

  clear() {
    for (const key of usedKeys) storedJson.set(key, undefined)
  },
}
