import { type ParsedNode, parseHtmlNodes, TEXT_NODE } from './parseHtmlNodes'

export interface HtmlNode {
  /** Name of the tag in lower case, or "text" for a text node. */
  name: string
  type: 'block' | 'inline'
  parent?: HtmlNode
  /** Only set for elements. */
  attribs?: Record<string, string>
  /** Undefined if there are no child nodes. */
  children?: HtmlNode[]
  /** Only set for text nodes. */
  text?: string
}

export const BLOCK_TAGS =
  'div p img address blockquote dir dl iframe form h1 h2 h3 h4 h5 h6 menu ol pre table ul li hr tbody tr td th'.split(
    ' ',
  )

function addChildren(parent: HtmlNode, nodes: ParsedNode[]) {
  const children = nodes.flatMap((node) => toHtmlNode(node, parent) ?? [])
  if (children.length) parent.children = children
  return parent
}

function toHtmlNode(node: ParsedNode, parent: HtmlNode): HtmlNode | undefined {
  // Skip single line breaks: most HTML has them between its tags, where they have no meaning.
  if (node.nodeType === TEXT_NODE)
    return node.data === '\n' ? undefined : { name: 'text', type: 'inline', parent, text: node.data }
  if (!('attribs' in node)) return
  const { name, attribs, children } = node
  const type = BLOCK_TAGS.includes(name) || parent.name === 'pre' ? 'block' : 'inline'
  return addChildren({ name, type, parent, attribs }, children)
}

/**
 * Parses HTML into a tree of nodes, each marked as block or inline. Calls the callback with the top-level nodes, or
 * with undefined if there are none.
 */
export async function parseHtml(html: string, callback: (nodes?: HtmlNode[]) => void) {
  const root: HtmlNode = { name: 'div', type: 'block' }
  callback(addChildren(root, await parseHtmlNodes(html)).children)
}
