import { type ParsedNode, parseHtmlNodes, TEXT_NODE } from './parseHtmlNodes'

const toWordSet = (text: string) => new Set(text.split(/\s+/))

const ALLOWED_TAGS = toWordSet(
  `a abbr address article aside audio b big blockquote br caption center cite code col colgroup dd del details dfn
  div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i iframe img ins kbd li main mark nav ol p
  pre q rp rt ruby s samp section small source span strike strong sub summary sup table tbody td tfoot th thead tr
  tt u ul var video wbr`,
)
const VOID_TAGS = toWordSet('br col hr img source wbr')
/** These tags are removed with their content. Of all other tags that aren't allowed, the content is kept. */
const TAGS_REMOVED_WITH_CONTENT = toWordSet('script style title')

const ALLOWED_ATTRIBUTES = toWordSet(
  `align allowfullscreen alt bgcolor border cellpadding cellspacing class color colspan controls dir face frameborder
  height loop muted rowspan scrolling size span start style title type valign width`,
)

/** Allowed addresses of pictures, audio and video: http, https, embedded pictures and relative addresses. */
const MEDIA_URL_PATTERN = /^(?:https?:|data:image\/|[^:]+$)/i
const LINK_URL_PATTERN = /^(?:https?:|pqo:|mp:|\/|[^:#]+$)/i
const IFRAME_URL_PATTERN = /^https:/i

/**
 * The only permissions that iframes get. They're meant for video players, but users can embed any page in their texts.
 * With all permissions, such a page could download files to the phone, or replace the text with a fake login page.
 */
const IFRAME_PERMISSIONS = 'allow-scripts allow-same-origin'

function isSafeAttribute(tag: string, attribute: string, value: string) {
  if (attribute === 'href') return tag === 'a' && LINK_URL_PATTERN.test(value)
  if (attribute === 'src') return (tag === 'iframe' ? IFRAME_URL_PATTERN : MEDIA_URL_PATTERN).test(value)
  if (attribute === 'poster') return MEDIA_URL_PATTERN.test(value)
  return ALLOWED_ATTRIBUTES.has(attribute)
}

export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

function serializeNode(node: ParsedNode): string {
  if (node.nodeType === TEXT_NODE) return escapeHtml(node.data)
  if (!('attribs' in node) || TAGS_REMOVED_WITH_CONTENT.has(node.name)) return ''
  const { name, attribs, children } = node
  const content = children.map(serializeNode).join('')
  if (!ALLOWED_TAGS.has(name)) return content

  const attributes = Object.entries(attribs)
    // Add "https:" to addresses such as "//a.com/b.jpg". They have the same scheme as the document, but a document in a
    // web view has none.
    .map(([key, value]) => [key, value.trim().replace(/^\/\//, 'https://')])
    .filter(([key, value]) => isSafeAttribute(name, key, value))
    .map(([key, value]) => ` ${key}="${escapeHtml(value)}"`)
    .join('')
  if (name === 'iframe')
    return attributes.includes(' src=') ? `<iframe sandbox="${IFRAME_PERMISSIONS}"${attributes}></iframe>` : ''
  return `<${name}${attributes}>${VOID_TAGS.has(name) ? '' : `${content}</${name}>`}`
}

/** Keeps only known tags, attributes and types of addresses, so that the HTML can't run scripts. */
export const sanitizeHtml = async (html: string) => (await parseHtmlNodes(html)).map(serializeNode).join('')
