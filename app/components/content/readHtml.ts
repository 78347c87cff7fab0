export type ParsedNode = Awaited<ReturnType<typeof readHtml>>[number]

/** What the parser calls the type of a text, as the DOM does. */
export const TEXT_NODE = 3

const OPTIONS = { recognizeSelfClosing: true, withStartIndices: true, withEndIndices: true }

/**
 * The nodes of an HTML text, and where they stand in it. The parser is large: it loads with the first text, not with the
 * app.
 */
export async function readHtml(html: string) {
  const { parseDocument } = await import('htmlparser2')
  return parseDocument(html, OPTIONS).children
}
