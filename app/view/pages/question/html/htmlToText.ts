import { BLOCK_TAGS } from '@/components/content/parseHtml'
import { type ParsedNode, parseHtmlNodes, TEXT_NODE } from '@/components/content/parseHtmlNodes'

/** A piece of text without tags, or a line break, and its start and end index in the HTML. */
interface TextPiece {
  text: string
  start: number
  end: number
  /** Whether the text is inside an inline element, such as a link or bold text. */
  isStyled?: boolean
}

/**
 * The text of a paragraph, a list item or another block, in pieces, e.g. a link and the text after it. If the block
 * starts or ends with a link, there is an empty piece beside the link, so that text typed there doesn't become part of
 * the link.
 */
export type Passage = TextPiece[]

export const getPassageText = (passage: Passage) => passage.map(({ text }) => text).join('')

export async function parsePassages(html: string) {
  const passages: Passage[] = []
  let passage: Passage = []
  let end = 0
  function endPassage() {
    if (passage.at(-1)?.isStyled) passage.push({ text: '', start: end, end })
    if (getPassageText(passage).trim()) passages.push(passage)
    passage = []
  }
  function readNodes(nodes: ParsedNode[], isStyled = false) {
    for (const node of nodes) {
      const position = { start: node.startIndex ?? 0, end: (node.endIndex ?? 0) + 1, isStyled }
      if (node.nodeType === TEXT_NODE) {
        const text = node.data.replaceAll('\r', '')
        // A single line break between two tags is only formatting of the HTML source.
        passage.push({ text: text === '\n' ? '' : text, ...position })
      } else if ('attribs' in node) {
        // Leave out a `<br>` directly before a picture, so that editing the text never removes it: it separates the
        // text before the picture from the text after it.
        if (node.name === 'br' && html.startsWith('<img', position.end)) continue
        const isBlock = BLOCK_TAGS.includes(node.name)
        if (isBlock) endPassage()
        if (node.name === 'br') passage.push({ text: '\n', ...position })
        else if (!isBlock && !passage.length) passage.push({ ...position, text: '', end: position.start })
        readNodes(node.children, !isBlock)
        if (isBlock) endPassage()
      }
      end = position.end
    }
  }
  readNodes(await parseHtmlNodes(html))
  endPassage()
  return passages
}

/** Converts HTML to plain text, with each block on a line of its own. */
export const htmlToText = async (html: string) => (await parsePassages(html)).map(getPassageText).join('\n')
