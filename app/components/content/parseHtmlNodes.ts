export type ParsedNode = Awaited<ReturnType<typeof parseHtmlNodes>>[number]

/** `nodeType` of text nodes, as in the DOM. */
export const TEXT_NODE = 3

const OPTIONS = { recognizeSelfClosing: true, withStartIndices: true, withEndIndices: true }

/**
 * Parses HTML and returns its top-level nodes, with their start and end index in the text. The parser is a large
 * library: it's loaded on first use, to keep it out of the startup bundle.
 */
export async function parseHtmlNodes(html: string) {
  const { parseDocument } = await import('htmlparser2')
  return parseDocument(html, OPTIONS).children
}
