import type { HtmlNode } from '@/components/content/parseHtml'

const isBlank = (node: HtmlNode) => node.name === 'text' && !node.text?.trim()

/** What stands in a line between two blocks becomes a block of its own, named "text". */
export function toBlocks(nodes: HtmlNode[]) {
  const blocks: HtmlNode[] = []
  for (const node of nodes) {
    const last = blocks.at(-1)
    if (node.type === 'block') blocks.push(node)
    else if (last?.name === 'text') last.children?.push(node)
    else blocks.push({ name: 'text', type: 'block', children: [node] })
  }
  return blocks.filter(({ name, children }) => name !== 'text' || !children?.every(isBlank))
}

/** The blocks in a block, also those within its lines, such as the picture in a link. */
export const blocksIn = ({ children = [] }: HtmlNode): HtmlNode[] =>
  children.flatMap((node) => (node.type === 'block' ? node : blocksIn(node)))
