import { http } from '@/core/http/http'
import { hostOf, isOnDomain, url } from '@/core/router/url'
import { settings } from '@/core/settings'
import { links } from '@/platform/links'
import { wechat } from '@/platform/wechat'

type LinkType = 'mp' | 'tmall' | 'taobao' | 'sinaweibo'

function typeOf(link: string): LinkType | undefined {
  if (link.startsWith('mp://')) return 'mp'
  if (isOnDomain(link, 'tmall.com')) return 'tmall'
  if (isOnDomain(link, 'taobao.com')) return 'taobao'
  if (isOnDomain(link, 'weibo.cn') && url.toInfo(link).pathname[0] === 'status') return 'sinaweibo'
}

/** Only the service knows where it leads. */
export function isShortLink(link: string) {
  const isOurs = isOnDomain(link, settings.domain) || hostOf(link) === hostOf(settings.host)
  const [area, id = ''] = url.toInfo(link).pathname
  return (link.startsWith('/link/') || (isOurs && area === 'link')) && /^\d+$/.test(id)
}

/** Hands links of other apps to those apps. */
export const linkOpener = {
  /** Follows a short link to its target; one that the service does not know stays as it is. */
  async _getLink(link: string) {
    if (isShortLink(link)) {
      const answer = await http.get<{ link: string }>('/link/get', { linkId: url.toInfo(link).pathname[1] })
      if (answer.code === 0 && answer.data?.link) return { link: answer.data.link, type: typeOf(answer.data.link) }
    }
    return { link, type: typeOf(link) }
  },

  /** Resolves to true when another app has taken the link. */
  async openURL(address: string) {
    const { link, type } = await linkOpener._getLink(address)
    if (type === 'mp') {
      const { hostname, originpathname, originsearch } = url.toInfo(link)
      wechat.launchMiniApp({ type: 0, userName: hostname, path: originpathname + originsearch })
      return true
    }
    if (type === 'tmall' || type === 'taobao') {
      if (!(await links.canOpen('taobao://'))) return false
      links.open(`taobao://${link.slice(link.indexOf('://') + 3)}&sche=PQO`)
      return true
    }
    if (type === 'sinaweibo') {
      const canOpen = await links.canOpen('sinaweibo://')
      links.open(`sinaweibo://detail?mblogid=${url.toInfo(link).pathname[1]}`)
      return canOpen
    }
    return false
  },
}
