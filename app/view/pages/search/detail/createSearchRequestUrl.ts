import { withQuery } from '@/core/router/url'

/**
 * The endpoints of the search results page, unlike those of other searches, expect the keyword to be URL-encoded twice:
 * `withQuery` encodes it again.
 */
export const createSearchRequestUrl = (path: string, keyword: string, args: Parameters<typeof withQuery>[1] = {}) =>
  withQuery(path, { ...args, keyword: encodeURIComponent(keyword) })
