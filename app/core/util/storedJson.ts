import { storage } from '@/platform/storage'
import { readJson } from './readJson'

/** What outlives the run of the app, by key. What can't be stored begins anew the next time. */
export const storedJson = {
  /** Nothing when there is none, or when it cannot be read. */
  get: async <T>(key: string) => readJson<T>(await storage.getItem(key).catch(() => null)),
  /** Settles when it is safe on the phone. Nothing stays there of what is `undefined`. */
  set: (key: string, value: unknown) =>
    (value === undefined ? storage.removeItem(key) : storage.setItem(key, JSON.stringify(value))).catch(console.warn),
}
