import type { Content } from '../records'
import type { State } from '../state'
import { drawPicture, escaped } from './draw'
import { FONT } from './shapes'

/** A picture shown inside another one loads nothing by itself, so an uploaded one goes in whole. */
function embed(address: string, files: State['files']) {
  const name = /\/cdn\/([^?]+)/.exec(address)?.[1] ?? ''
  const file = files.get(name)
  return file
    ? `<image width="750" height="750" preserveAspectRatio="xMidYMid slice" href="data:${file.type};base64,${file.bytes.toString('base64')}"/>`
    : (drawPicture(name, 750, 750) ?? '')
}

/** The card with which an author recommends a recipe elsewhere. */
export const drawShareCard = ({ title, summary, image }: Content, author: string, files: State['files']) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="1100" viewBox="0 0 750 1100">
  <rect width="750" height="1100" fill="#fffaf5"/><svg width="750" height="750">${embed(image, files)}</svg>
  <g ${FONT} fill="#5b3a2a"><text x="50" y="850" font-size="50" font-weight="700">${escaped(title)}</text>
  <text x="50" y="910" font-size="28" fill="#9a6b52">${escaped(summary)}</text>
  <text x="50" y="1040" font-size="30">${escaped(author)} 在 Panquo 分享</text></g></svg>`
