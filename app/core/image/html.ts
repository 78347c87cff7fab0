import { getUrlHost, url, withQuery } from '@/core/router/url'
import { settings } from '@/core/settings'
import { common } from '@/core/style/common'
import { getSizeFromUri, handleQiniuImage } from './imageUrl'
import { genTimeStampSignUrl } from './signatures'

/**
 * Returns a pattern that matches all opening tags with this name, also those with a ">" inside a quoted attribute. The
 * match stops at a "<" outside of quotes: otherwise, a text with thousands of unclosed tags would freeze the app.
 */
const createTagPattern = (name: string) => new RegExp(`<${name}(?=[\\s/>])(?:"[^"]*"|'[^']*'|[^'"<>])*>`, 'gi')

/** Matches a style attribute without its closing quote, so that CSS can be appended. */
const STYLE_ATTRIBUTE_PATTERN = /\sstyle\s*=\s*(?:"[^"]*|'[^']*)/gi
/** Captures the start of a src attribute, and its URL. */
const SRC_ATTRIBUTE_PATTERN = /(\ssrc\s*=\s*["']?)([^"'\s>]+)/i

/** Adds CSS to the style attribute of every element with this tag name. The CSS overrides the element's own style. */
export function replaceTagStyle(html: string, name: string, css: string) {
  return html.replace(createTagPattern(name), (tag) =>
    tag.search(STYLE_ATTRIBUTE_PATTERN) < 0
      ? tag.replace(/\/?>$/, (end) => ` style="${css}"${end}`)
      : tag.replace(STYLE_ATTRIBUTE_PATTERN, (style) => `${style};${css}`),
  )
}

/** Colors links and the text inside them. Ignores links that span several lines of the HTML. */
export function replaceATagStyle(html: string) {
  return html.replace(/<a\s(?:(?!<a\s).)*?<\/a>/gi, (link) =>
    ['a', 'p', 'span'].reduce((result, name) => replaceTagStyle(result, name, 'color:#586c93;'), link),
  )
}

/**
 * Returns the id of the QQ video in an old Flash embed, or undefined for other embeds. The id is in the query of the
 * Flash player's URL, or in the path of the video's page.
 */
function getQqVideoId(address: string) {
  const { pathname, search } = url.toInfo(address)
  const host = getUrlHost(address)
  if (host === settings.qqFlashHost) return search.vid
  if (host === settings.qqVideoHost && pathname.length > 1) return pathname.at(-1)?.match(/(.+)\.html$/i)?.[1]
}

function createVideoPlayerHtml(vid: string, width: number) {
  const height = Math.ceil(width / 1.5)
  const address = withQuery(`https://${settings.qqVideoHost}/iframe/player.html`, { vid, width, height, auto: 0 })
  const style = ` z-index:1; height:${height}px !important; width:${width}px !important; overflow:hidden;`
  return (
    `<iframe class="video_iframe" style="${style}" height="${height}px" width="${width}px" frameborder="0" ` +
    `data-src="${address}" src="${address}" allowfullscreen="" scrolling="no"></iframe>`
  )
}

/**
 * Adapts HTML from the server to the screen: replaces old Flash videos with a player, signs image URLs, and makes
 * images fill the width. With `keepsSize`, images only shrink if they're too wide.
 */
export function parseHTML(html: string | null | undefined, width: number, keepsSize = false) {
  const withPlayers = (html ?? '').replace(createTagPattern('embed'), (embed) => {
    const video = getQqVideoId(SRC_ATTRIBUTE_PATTERN.exec(embed)?.[2] ?? '')
    return video ? createVideoPlayerHtml(video, width) : embed
  })
  const withPictures = withPlayers.replace(createTagPattern('img'), (picture) => {
    const size = getSizeFromUri(SRC_ATTRIBUTE_PATTERN.exec(picture)?.[2] ?? '')
    const signed = picture.replace(
      SRC_ATTRIBUTE_PATTERN,
      (_, start, address) => start + genTimeStampSignUrl(handleQiniuImage(address, { width: common.size.width })),
    )
    // Reserve the image's height, so that the text below doesn't move once the image has loaded.
    if (!size) return signed
    const placed = replaceTagStyle(signed, 'img', `aspect-ratio:auto ${size.width}/${size.height}`)
    // If the author has set a width, browsers ignore the one that is added here: they use the first one in a tag.
    return keepsSize ? placed.replace(/\/?>$/, (end) => ` width="${size.width}"${end}`) : placed
  })
  return replaceTagStyle(withPictures, 'img', keepsSize ? 'max-width:100%;' : 'width:100%;')
}
