import { type ParsedNode, readHtml, TEXT_NODE } from './readHtml'

const words = (text: string) => new Set(text.split(/\s+/))

const TAGS = words(
  `a abbr address article aside audio b big blockquote br caption center cite code col colgroup dd del details dfn
  div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i iframe img ins kbd li main mark nav ol p
  pre q rp rt ruby s samp section small source span strike strong sub summary sup table tbody td tfoot th thead tr
  tt u ul var video wbr`,
)
const TAGS_WITHOUT_END = words('br col hr img source wbr')
/** Their text isn't meant to be read. Any other unknown tag leaves its content behind. */
const UNREAD = words('script style title')

const ATTRIBUTES = words(
  `align allowfullscreen alt bgcolor border cellpadding cellspacing class color colspan controls dir face frameborder
  height loop muted rowspan scrolling size span start style title type valign width`,
)

/** Addresses that load a page or a file; they never run a script. */
const FILE = /^(?:https?:|data:image\/|[^:]+$)/i
const LINK = /^(?:https?:|pqo:|mp:|\/|[^:#]+$)/i
const PLAYER = /^https:/i

function isSafe(tag: string, attribute: string, value: string) {
  if (attribute === 'href') return tag === 'a' && LINK.test(value)
  if (attribute === 'src') return (tag === 'iframe' ? PLAYER : FILE).test(value)
  if (attribute === 'poster') return FILE.test(value)
  return ATTRIBUTES.has(attribute)
}

/** Text as HTML that shows it. */
export const encodeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

function write(node: ParsedNode): string {
  if (node.nodeType === TEXT_NODE) return encodeHtml(node.data)
  if (!('attribs' in node) || UNREAD.has(node.name)) return ''
  const { name, attribs, children } = node
  const content = children.map(write).join('')
  if (!TAGS.has(name)) return content

  const attributes = Object.entries(attribs)
    // An address without a scheme would take that of the document, which has none.
    .map(([key, value]) => [key, value.trim().replace(/^\/\//, 'https://')])
    .filter(([key, value]) => isSafe(name, key, value))
    .map(([key, value]) => ` ${key}="${encodeHtml(value)}"`)
    .join('')
  if (name === 'iframe' && !attributes.includes(' src=')) return ''
  return `<${name}${attributes}>${TAGS_WITHOUT_END.has(name) ? '' : `${content}</${name}>`}`
}

/** HTML from people without all that could run in it: known tags stay, with their looks and safe addresses. */
export const cleanHtml = async (html: string) => (await readHtml(html)).map(write).join('')
