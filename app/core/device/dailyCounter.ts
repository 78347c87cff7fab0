import { format } from '@/core/util/dates'
import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'

interface DayCount {
  /** The day that was counted last. */
  timestamp: string
  count: number
}

/** What was written in this run: reads must not wait for the writes. */
const cache = new Map<string, string>()

/** Flags and daily counts that outlive the run of the app. */
export const dailyCounter = {
  getItem: async (key: string) => cache.get(key) || storage.getItem(key),

  setItem(key: string, text: string) {
    cache.set(key, text)
    storage.setItem(key, text)
  },

  /** True once for each key and phone. */
  async isFirst(key: string) {
    if (await dailyCounter.getItem(key)) return false
    dailyCounter.setItem(key, 'true')
    return true
  },

  /** Counts one more for today and gives today's count. */
  async countInDay(key: string) {
    const today = format(new Date(), 'yyyy-MM-dd')
    const last = readJson<DayCount>(await dailyCounter.getItem(key))
    const count = last?.timestamp === today ? Number(last.count) + 1 : 1
    dailyCounter.setItem(key, JSON.stringify({ timestamp: today, count } satisfies DayCount))
    return count
  },
}
