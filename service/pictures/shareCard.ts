import type { Content } from '../records'
import type { State } from '../state'
import { drawPicture } from './draw'
import { escapeXml, FONT_ATTRIBUTE } from './text'

/** Returns a picture as SVG content. Uploaded files become data URLs, since an SVG image can't load other files. */
function embedPicture(address: string, files: State['files']) {
  const name = /\/cdn\/([^?]+)/.exec(address)?.[1] ?? ''
  const file = files.get(name)
  return file
    ? `<image width="750" height="750" preserveAspectRatio="xMidYMid slice" href="data:${file.type};base64,${file.bytes.toString('base64')}"/>`
    : (drawPicture(name, 750, 750) ?? '')
}

export const drawShareCard = ({ title, summary, image }: Content, author: string, files: State['files']) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="1100" viewBox="0 0 750 1100">
  <rect width="750" height="1100" fill="#fffaf5"/><svg width="750" height="750">${embedPicture(image, files)}</svg>
  <g ${FONT_ATTRIBUTE} fill="#5b3a2a"><text x="50" y="850" font-size="50" font-weight="700">${escapeXml(title)}</text>
  <text x="50" y="910" font-size="28" fill="#9a6b52">${escapeXml(summary)}</text>
  <text x="50" y="1040" font-size="30">${escapeXml(author)} 在 Panquo 分享</text></g></svg>`
