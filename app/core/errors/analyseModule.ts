import { withoutSecrets } from '@/core/router/shownAddress'
import { type Analytics, analytics } from '@/platform/analytics'

const LONGEST_PAGE_NAME = 50

/** Nobody waits for a report, and its failure must not disturb the app. */
async function quietly(report: () => unknown) {
  try {
    await report()
  } catch {}
}

/** Some of an event's fields are addresses. */
const cleaned = (fields: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, typeof value === 'string' ? withoutSecrets(value) : value]),
  )

export const analyseModule: Analytics = {
  setUserId: (id) => quietly(() => analytics.setUserId?.(id)),
  trackPage: (name) => quietly(() => analytics.trackPage?.(name.slice(0, LONGEST_PAGE_NAME))),
  trackEvent: (event) => quietly(() => analytics.trackEvent?.(event)),
  trackEventId: (event) => quietly(() => analytics.trackEventId?.(event)),
  trackEventWithLabel: (event, label) => quietly(() => analytics.trackEventWithLabel?.(event, label)),
  trackEventWithMap: (event, fields) => quietly(() => analytics.trackEventWithMap?.(event, cleaned(fields))),
  trackEventWithMapAndCount: (event, fields, count) =>
    quietly(() => analytics.trackEventWithMapAndCount?.(event, cleaned(fields), count)),
  reportException: (kind, text) => quietly(() => analytics.reportException?.(kind, text)),
}
