import { withQuery } from '@/core/router/url'

/**
 * Returns the URL of a request for search results. The endpoints of the search results page expect the keyword to be
 * URL-encoded twice, unlike those of other searches.
 */
export const createSearchRequestUrl = (path: string, keyword: string, args: Parameters<typeof withQuery>[1] = {}) =>
  withQuery(path, { ...args, keyword: encodeURIComponent(keyword) })
