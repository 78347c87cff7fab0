import { BLOCKS } from '@/components/content/parseHtml'
import { type ParsedNode, readHtml, TEXT_NODE } from '@/components/content/readHtml'

/** A text between two tags, or a line break, and where it stands in the HTML. */
interface Piece {
  text: string
  start: number
  end: number
  /** It has a link or a look of its own. */
  isStyled?: boolean
}

/**
 * What stands between two blocks, such as the text of a paragraph or of a bullet. Where it begins or ends with a link or
 * a look there is an empty piece, which takes what is written before or behind that.
 */
export type Passage = Piece[]

export const textOf = (passage: Passage) => passage.map(({ text }) => text).join('')

export async function readPassages(html: string) {
  const passages: Passage[] = []
  let passage: Passage = []
  let end = 0
  function close() {
    if (passage.at(-1)?.isStyled) passage.push({ text: '', start: end, end })
    if (textOf(passage).trim()) passages.push(passage)
    passage = []
  }
  function read(nodes: ParsedNode[], isStyled = false) {
    for (const node of nodes) {
      const place = { start: node.startIndex ?? 0, end: (node.endIndex ?? 0) + 1, isStyled }
      if (node.nodeType === TEXT_NODE) {
        const text = node.data.replaceAll('\r', '')
        // A single line break stands between the tags of most texts and means nothing.
        passage.push({ text: text === '\n' ? '' : text, ...place })
      } else if ('attribs' in node) {
        // The one before a picture stays: without it the page would run together what stands around the picture.
        if (node.name === 'br' && html.startsWith('<img', place.end)) continue
        const isBlock = BLOCKS.includes(node.name)
        if (isBlock) close()
        if (node.name === 'br') passage.push({ text: '\n', ...place })
        else if (!isBlock && !passage.length) passage.push({ ...place, text: '', end: place.start })
        read(node.children, !isBlock)
        if (isBlock) close()
      }
      end = place.end
    }
  }
  read(await readHtml(html))
  close()
  return passages
}

/** The text of HTML, each block on a line of its own. */
export const htmlToText = async (html: string) => (await readPassages(html)).map(textOf).join('\n')
