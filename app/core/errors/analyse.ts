import { HOST } from '@/core/router/hosts'
import { withoutSecrets } from '@/core/router/shownAddress'
import { hostOf, isOnDomain, pathOf } from '@/core/router/url'
import { settings } from '@/core/settings'
import { analyseModule } from './analyseModule'

const [webScheme, webHost] = HOST.split('://')

let viewCount = 0
let isFirst = false

const isOutside = (address: string) =>
  address.startsWith('http') && hostOf(address) !== hostOf(HOST) && !isOnDomain(address, settings.domain)

/** Counts page views. */
export const analyse = {
  trackPageView(url: string) {
    const address = withoutSecrets(url.startsWith(webHost) ? `${webScheme}://${url}` : url)
    if (isOutside(address)) {
      analyseModule.trackPage(address)
      return
    }
    analyseModule.trackPage(pathOf(address))
    analyseModule.trackEventWithMap('enter_page', { page: address })
    viewCount++
    if (isFirst && viewCount === 2) analyseModule.trackEventWithMap('enter_page_first', { page: address })
  },

  /** Set on the first launch after installation: the second page of that run is reported as well. */
  setIsFirst(flag: boolean) {
    isFirst = flag
  },
}
