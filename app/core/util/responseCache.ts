import { settings } from '@/core/settings'
import { appVersion } from '@/platform/system'
import { jsonStorage } from './jsonStorage'

interface StoredResponse {
  /** The version of the app that stored the response. Another version may expect other fields. */
  version: string
  answer: unknown
}

const version = `${appVersion}.${settings.innerVersion}`
const cacheKeys = new Set<string>()

/** Keeps server responses on the phone. After the next start, the app shows them until it has loaded new ones. */
export const responseCache = {
  async get<T>(key: string) {
    cacheKeys.add(key)
    const stored = await jsonStorage.get<StoredResponse>(key)
    return stored?.version === version ? (stored.answer as T) : undefined
  },

  /** Callers needn't wait for this: if it fails, the next start is only slower. */
  set(key: string, answer: unknown) {
    cacheKeys.add(key)
    return jsonStorage.set(key, { version, answer } satisfies StoredResponse)
  },

  clear() {
    for (const key of cacheKeys) jsonStorage.set(key, undefined)
  },
}
