import { delay } from '@/core/util/delay'

export type ParsedNode = Awaited<ReturnType<typeof parseHtmlNodes>>[number]

/** `nodeType` of text nodes, as in the DOM. */
export const TEXT_NODE = 3

const PARSER_OPTIONS = { recognizeSelfClosing: true, withStartIndices: true, withEndIndices: true }

/**
 * Maximum nesting depth of tags. The parser stops at the first deeper tag, because such HTML could freeze or crash the
 * app. Normal texts never reach this depth.
 */
const MAX_DEPTH = 100

const RETRY_DELAY_MS = 3000

/** Loads the parser. In browsers, this can fail if the connection is bad, so it's tried again until it succeeds. */
const loadParser = (): Promise<typeof import('htmlparser2')> =>
  import('htmlparser2').catch(() => delay(RETRY_DELAY_MS).then(loadParser))

/**
 * Parses HTML and returns its top-level nodes, with their start and end index in the text. The parser is a large
 * library: it's loaded on first use, to keep it out of the startup bundle.
 */
export async function parseHtmlNodes(html: string) {
  const { DomHandler, Parser } = await loadParser()
  class ShallowHandler extends DomHandler {
    override onopentag(name: string, attributes: Record<string, string>) {
      super.onopentag(name, attributes)
      if (this.tagStack.length > MAX_DEPTH) parser.pause()
    }
  }
  const handler = new ShallowHandler(undefined, PARSER_OPTIONS)
  const parser = new Parser(handler, PARSER_OPTIONS)
  parser.end(html)
  return handler.root.children
}
