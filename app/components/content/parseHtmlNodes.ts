import { delay } from '@/core/util/delay'

export type ParsedNode = Awaited<ReturnType<typeof parseHtmlNodes>>[number]

/** `nodeType` of text nodes, as in the DOM. */
export const TEXT_NODE = 3

const OPTIONS = { recognizeSelfClosing: true, withStartIndices: true, withEndIndices: true }

const RETRY_DELAY_MS = 3000

/** Loads the parser. In browsers, a bad connection can make this fail: then it's tried again until it succeeds. */
async function loadParser(): Promise<typeof import('htmlparser2')> {
  try {
    return await import('htmlparser2')
  } catch {
    await delay(RETRY_DELAY_MS)
    return loadParser()
  }
}
let parser: ReturnType<typeof loadParser> | undefined

/**
 * Parses HTML and returns its top-level nodes, with their start and end index in the text. The parser is a large
 * library: it's loaded on first use, to keep it out of the startup bundle.
 */
export async function parseHtmlNodes(html: string) {
  parser ??= loadParser()
  const { parseDocument } = await parser
  return parseDocument(html, OPTIONS).children
}
