import { format } from '@/core/util/dates'
import { tryParseJson } from '@/core/util/tryParseJson'
import { storage } from '@/platform/storage'

interface DayCount {
  /** The day that `count` is for, e.g. "2024-03-05". */
  timestamp: string
  count: number
}

/**
 * Values written since the app started. Reads look here first, because writing to storage may not have finished yet.
 */
const cache = new Map<string, string>()

/** Flags and daily counters that are kept when the app restarts. */
export const dailyCounter = {
  getItem: async (key: string) => cache.get(key) || storage.getItem(key),

  setItem(key: string, text: string) {
    cache.set(key, text)
    storage.setItem(key, text)
  },

  /** Resolves to true for the first call with this key on this phone, later always to false. */
  async isFirst(key: string) {
    if (await dailyCounter.getItem(key)) return false
    dailyCounter.setItem(key, 'true')
    return true
  },

  async countInDay(key: string) {
    const today = format(new Date(), 'yyyy-MM-dd')
    const last = tryParseJson<DayCount>(await dailyCounter.getItem(key))
    const count = last?.timestamp === today ? Number(last.count) + 1 : 1
    dailyCounter.setItem(key, JSON.stringify({ timestamp: today, count } satisfies DayCount))
    return count
  },
}
