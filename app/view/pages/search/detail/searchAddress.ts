import { withQuery } from '@/core/router/url'

/** The searches of this page want their keyword encoded once more than all others. */
export const searchAddress = (path: string, keyword: string, args: Parameters<typeof withQuery>[1] = {}) =>
  withQuery(path, { ...args, keyword: encodeURIComponent(keyword) })
