import { storage } from '@/platform/storage'
import { readJson } from './readJson'

/** Answers of the service that the next start shows until the fresh ones have come, by any key. */
export const answerCache = {
  /** Nothing when there is no answer, or when it cannot be read. */
  get: async <T>(key: string) => readJson<T>(await storage.getItem(key).catch(() => null)),

  /** Without it the next start is only slower. */
  set: (key: string, answer: unknown) => storage.setItem(key, JSON.stringify(answer)).catch(console.warn),
}
