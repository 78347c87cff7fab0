import { http } from '@/core/http/http'
import { getUrlHost, isOnDomain, url } from '@/core/router/url'
import { settings } from '@/core/settings'
import { links } from '@/platform/links'
import { wechat } from '@/platform/wechat'

type ExternalLinkType = 'mp' | 'tmall' | 'taobao' | 'sinaweibo'

function getExternalLinkType(link: string): ExternalLinkType | undefined {
  if (link.startsWith('mp://')) return 'mp'
  if (isOnDomain(link, 'tmall.com')) return 'tmall'
  if (isOnDomain(link, 'taobao.com')) return 'taobao'
  if (isOnDomain(link, 'weibo.cn') && url.toInfo(link).pathname[0] === 'status') return 'sinaweibo'
}

/** Returns whether the link is a short link such as "/link/123", whose target only the server knows. */
export function isShortLink(link: string) {
  const isOurs = isOnDomain(link, settings.domain) || getUrlHost(link) === getUrlHost(settings.host)
  const [area, id = ''] = url.toInfo(link).pathname
  return (link.startsWith('/link/') || (isOurs && area === 'link')) && /^\d+$/.test(id)
}

/** Opens links to WeChat mini programs, Tmall, Taobao and Weibo in the apps that they belong to. */
export const linkOpener = {
  /** Resolves a short link to its target. Returns any other link, or one that the server doesn't know, unchanged. */
  async _getLink(link: string) {
    if (isShortLink(link)) {
      const answer = await http.get<{ link: string }>('/link/get', { linkId: url.toInfo(link).pathname[1] })
      if (answer.code === 0 && answer.data?.link)
        return { link: answer.data.link, type: getExternalLinkType(answer.data.link) }
    }
    return { link, type: getExternalLinkType(link) }
  },

  /** Resolves to true if another app has opened the link. If false, the caller opens it in this app. */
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
