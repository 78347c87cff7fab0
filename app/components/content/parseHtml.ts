import { type ParsedNode, readHtml, TEXT_NODE } from './readHtml'

export interface HtmlNode {
  /** The tag's name in lower case, or "text". */
  name: string
  type: 'block' | 'inline'
  parent?: HtmlNode
  /** Elements only. */
  attribs?: Record<string, string>
  /** Absent where there are none. */
  children?: HtmlNode[]
  /** Texts only. */
  text?: string
}

export const BLOCKS =
  'div p img address blockquote dir dl iframe form h1 h2 h3 h4 h5 h6 menu ol pre table ul li hr tbody tr td th'.split(
    ' ',
  )

function addChildren(parent: HtmlNode, nodes: ParsedNode[]) {
  const children = nodes.flatMap((node) => toNode(node, parent) ?? [])
  if (children.length) parent.children = children
  return parent
}

function toNode(node: ParsedNode, parent: HtmlNode): HtmlNode | undefined {
  // A single line break stands between the tags of most texts and means nothing.
  if (node.nodeType === TEXT_NODE)
    return node.data === '\n' ? undefined : { name: 'text', type: 'inline', parent, text: node.data }
  if (!('attribs' in node)) return
  const { name, attribs, children } = node
  const type = BLOCKS.includes(name) || parent.name === 'pre' ? 'block' : 'inline'
  return addChildren({ name, type, parent, attribs }, children)
}

/** Reads HTML as a tree that tells blocks from what stands in a line. Gives nothing when there is nothing in it. */
export async function parseHtml(html: string, callback: (nodes?: HtmlNode[]) => void) {
  const root: HtmlNode = { name: 'div', type: 'block' }
  callback(addChildren(root, await readHtml(html)).children)
}
