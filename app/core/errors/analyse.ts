import { HOST } from '@/core/router/hosts'
import { removeSecrets } from '@/core/router/publicAddress'
import { getRoutePath, getUrlHost, isOnDomain } from '@/core/router/url'
import { settings } from '@/core/settings'
import { analyseModule } from './analyseModule'

const [webScheme, webHost] = HOST.split('://')

let pageViewCount = 0
let isFirst = false

const isExternalUrl = (address: string) =>
  address.startsWith('http') && getUrlHost(address) !== getUrlHost(HOST) && !isOnDomain(address, settings.domain)

export const analyse = {
  trackPageView(url: string) {
    const address = removeSecrets(url.startsWith(webHost) ? `${webScheme}://${url}` : url)
    if (isExternalUrl(address)) {
      analyseModule.trackPage(address)
      return
    }
    analyseModule.trackPage(getRoutePath(address))
    analyseModule.trackEventWithMap('enter_page', { page: address })
    pageViewCount++
    if (isFirst && pageViewCount === 2) analyseModule.trackEventWithMap('enter_page_first', { page: address })
  },

  /**
   * Called on the first launch after the installation. The first page that the user opens after the home page is then
   * also reported as `enter_page_first`.
   */
  setIsFirst(flag: boolean) {
    isFirst = flag
  },
}
