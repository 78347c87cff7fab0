import { type HtmlNode, parseHtml } from '@/components/content/parseHtml'
import { blocksIn, toBlocks } from './htmlBlocks'

const textOf = ({ name, text, children = [] }: HtmlNode): string =>
  text ?? (name === 'br' ? '\n' : children.map((node) => (node.type === 'block' ? '' : textOf(node))).join(''))

const linesOf = (block: HtmlNode): string[] => [textOf(block), ...blocksIn(block).flatMap(linesOf)].filter(Boolean)

/** The text of HTML in the order in which `HtmlView` shows it, each block on a line of its own. */
export async function htmlToText(html: string) {
  let lines: string[] = []
  await parseHtml(html, (nodes = []) => {
    lines = toBlocks(nodes).flatMap(linesOf)
  })
  return lines.join('\n')
}
