import { removeSecrets } from '@/core/router/publicAddress'
import { type Analytics, analytics } from '@/platform/analytics'

const MAX_PAGE_NAME_LENGTH = 50

/** Ignores errors: the app must not be affected if analytics fail. */
async function ignoreErrors(report: () => unknown) {
  try {
    await report()
  } catch {}
}

/** Removes secrets, such as phone numbers, from URLs in the fields of an event. */
const removeSecretsFromFields = (fields: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, typeof value === 'string' ? removeSecrets(value) : value]),
  )

export const analyseModule: Analytics = {
  setUserId: (id) => ignoreErrors(() => analytics.setUserId?.(id)),
  trackPage: (name) => ignoreErrors(() => analytics.trackPage?.(name.slice(0, MAX_PAGE_NAME_LENGTH))),
  trackEvent: (event) => ignoreErrors(() => analytics.trackEvent?.(event)),
  trackEventId: (event) => ignoreErrors(() => analytics.trackEventId?.(event)),
  trackEventWithLabel: (event, label) => ignoreErrors(() => analytics.trackEventWithLabel?.(event, label)),
  trackEventWithMap: (event, fields) =>
    ignoreErrors(() => analytics.trackEventWithMap?.(event, removeSecretsFromFields(fields))),
  trackEventWithMapAndCount: (event, fields, count) =>
    ignoreErrors(() => analytics.trackEventWithMapAndCount?.(event, removeSecretsFromFields(fields), count)),
  reportException: (kind, text) => ignoreErrors(() => analytics.reportException?.(kind, text)),
}
