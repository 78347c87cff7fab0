import { hostOf, url, withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'
import { common } from '@/core/style/common'
import { getSizeFromUri, handleQiniuImage } from './imageUrl'
import { genTimeStampSignUrl } from './signatures'

/** Every opening tag of exactly this name. A ">" within a quoted value does not end a tag. */
const tagsOf = (name: string) => new RegExp(`<${name}(?=[\\s/>])(?:"[^"]*"|'[^']*'|[^'">])*>`, 'gi')

/** An attribute up to the end of its quoted value. */
const STYLE = /\sstyle\s*=\s*(?:"[^"]*|'[^']*)/gi
const SRC = /(\ssrc\s*=\s*["']?)([^"'\s>]+)/i

/** Adds CSS to every element of this name; it wins over what the element's own style says. */
export function replaceTagStyle(html: string, name: string, css: string) {
  return html.replace(tagsOf(name), (tag) =>
    tag.search(STYLE) < 0
      ? tag.replace(/\/?>$/, (end) => ` style="${css}"${end}`)
      : tag.replace(STYLE, (style) => `${style};${css}`),
  )
}

/** Colours links, and the text inside them. */
export function replaceATagStyle(html: string) {
  return html.replace(/<a\s.*?<\/a>/gi, (link) =>
    ['a', 'p', 'span'].reduce((result, name) => replaceTagStyle(result, name, 'color:#586c93;'), link),
  )
}

/** The QQ video that an embed from the days of Flash plays: named by the player's query, or by the video's page. */
function videoOf(address: string) {
  const { pathname, search } = url.toInfo(address)
  const host = hostOf(address)
  if (host === settings.qqFlashHost) return search.vid
  if (host === settings.qqVideoHost && pathname.length > 1) return pathname.at(-1)?.match(/(.+)\.html$/i)?.[1]
}

function playerFrame(vid: string, width: number) {
  const height = Math.ceil(width / 1.5)
  const address = withQuery(`https://${settings.qqVideoHost}/iframe/player.html`, { vid, width, height, auto: 0 })
  const style = ` z-index:1; height:${height}px !important; width:${width}px !important; overflow:hidden;`
  return (
    `<iframe class="video_iframe" style="${style}" height="${height}px" width="${width}px" frameborder="0" ` +
    `data-src="${address}" src="${address}" allowfullscreen="" scrolling="no"></iframe>`
  )
}

/**
 * Makes the service's HTML fit the screen: old video embeds become players, pictures are signed and fill the width, or
 * with `keepsSize` only those that are too large for it.
 */
export function parseHTML(html: string | null | undefined, width: number, keepsSize = false) {
  const withPlayers = (html ?? '').replace(tagsOf('embed'), (embed) => {
    const video = videoOf(SRC.exec(embed)?.[2] ?? '')
    return video ? playerFrame(video, width) : embed
  })
  const withPictures = withPlayers.replace(tagsOf('img'), (picture) => {
    const size = getSizeFromUri(SRC.exec(picture)?.[2] ?? '')
    const signed = picture.replace(
      SRC,
      (_, start, address) => start + genTimeStampSignUrl(handleQiniuImage(address, { width: common.size.width })),
    )
    // The text below a picture has its place before that has loaded.
    if (!size) return signed
    const placed = replaceTagStyle(signed, 'img', `aspect-ratio:auto ${size.width}/${size.height}`)
    // Of two widths the first one counts, which is the author's.
    return keepsSize ? placed.replace(/\/?>$/, (end) => ` width="${size.width}"${end}`) : placed
  })
  return replaceTagStyle(withPictures, 'img', keepsSize ? 'max-width:100%;' : 'width:100%;')
}
