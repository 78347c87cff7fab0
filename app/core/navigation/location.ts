import { url } from '@/core/router/url'
import { currentUrl } from './currentUrl'

/** Reads query parameters and path segments of an address, by default of the current screen's address. */
export const location = {
  getQueryArgv(name: string, address?: string): string | null {
    const { search } = url.toInfo(address || currentUrl.get())
    return (Object.hasOwn(search, name) && search[name]) || null
  },
  getSegment(index: number, address?: string): string | null {
    return url.toInfo(address || currentUrl.get()).pathname[index] ?? null
  },
}
