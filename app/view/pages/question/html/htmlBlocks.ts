import type { HtmlNode } from '@/components/content/parseHtml'

const isBlankText = (node: HtmlNode) => node.name === 'text' && !node.text?.trim()

/**
 * Puts inline nodes that are next to each other into a block named "text", so that all returned nodes are blocks.
 * Leaves out "text" blocks that contain only whitespace.
 */
export function toBlocks(nodes: HtmlNode[]) {
  const blocks: HtmlNode[] = []
  for (const node of nodes) {
    const last = blocks.at(-1)
    if (node.type === 'block') blocks.push(node)
    else if (last?.name === 'text') last.children?.push(node)
    else blocks.push({ name: 'text', type: 'block', children: [node] })
  }
  return blocks.filter(({ name, children }) => name !== 'text' || !children?.every(isBlankText))
}

/** Returns the blocks within a node, including those inside inline elements, such as a picture in a link. */
export const getNestedBlocks = ({ children = [] }: HtmlNode): HtmlNode[] =>
  children.flatMap((node) => (node.type === 'block' ? node : getNestedBlocks(node)))
