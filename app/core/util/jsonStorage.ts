import { storage } from '@/platform/storage'
import { tryParseJson } from './tryParseJson'

/**
 * Stores JSON values on the phone. Callers needn't handle errors: a value that couldn't be stored is just missing after
 * the next start.
 */
export const jsonStorage = {
  /** Resolves to undefined if there is no value, or if it can't be read. */
  get: async <T>(key: string) => tryParseJson<T>(await storage.getItem(key).catch(() => null)),
  set: (key: string, value: unknown) =>
    (value === undefined ? storage.removeItem(key) : storage.setItem(key, JSON.stringify(value))).catch(console.warn),
}
