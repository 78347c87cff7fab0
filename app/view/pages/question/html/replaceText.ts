import { type Passage, readPassages, textOf } from './htmlToText'

/** Text as HTML that shows it: these signs would begin a tag or stand for another one. */
export const encodeText = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/**
 * Shares the typed lines out among the passages in whose place they were typed. Those that still stand among them keep
 * their own. All lines end with a line break.
 */
function share(passages: string[], typed: string): string[] {
  const [first, ...others] = passages
  const last = others.at(-1)
  if (last === undefined) return [typed]
  if (`\n${typed}`.endsWith(`\n${last}`)) return [...share(passages.slice(0, -1), typed.slice(0, -last.length)), last]
  if (typed.startsWith(first)) return [first, ...share(others, typed.slice(first.length))]

  const next = others.findIndex((passage) => typed.includes(`\n${passage}`)) + 1
  if (next) {
    const start = typed.indexOf(`\n${passages[next]}`) + 1
    return [
      ...share(passages.slice(0, next), typed.slice(0, start)),
      ...share(passages.slice(next), typed.slice(start)),
    ]
  }
  // All have been changed: each takes as many lines as it had.
  const lines = typed.split(/(?<=\n)/)
  const size = first.split('\n').length - 1
  return [lines.slice(0, size).join(''), ...share(others, lines.slice(size).join(''))]
}

/** Changes the one text between two tags that holds all that is new. Without such a text the passage loses its looks. */
function change(passage: Passage, typed: string) {
  const changes = passage.flatMap((piece, index) => {
    const before = textOf(passage.slice(0, index))
    const after = textOf(passage.slice(index + 1))
    const end = typed.length - after.length
    const isAll = end >= before.length && typed.startsWith(before) && typed.endsWith(after)
    return isAll ? { ...piece, text: typed.slice(before.length, end) } : []
  })
  if (changes.length) return [changes.find(({ isStyled }) => !isStyled) ?? changes[0]]
  return passage.map((piece, index) => ({ ...piece, text: index === passage.length - 1 ? typed : '' }))
}

/** A bullet behind which nothing is left, with the end of its line in the HTML. */
const EMPTY = /<li\b[^>]*>(<(?!\/?li|img|iframe|video)[^>]*>)*<\/li>\n?/g

/** The HTML with another text. What is left of the former one keeps its tags, and pictures stay where they are. */
export async function replaceText(html: string, text: string) {
  const passages = await readPassages(html)
  if (!passages.length) return encodeText(text) + html

  const parts = share(
    passages.map((passage) => `${textOf(passage)}\n`),
    `${text}\n`,
  )
  const changes = passages.flatMap((passage, index) => {
    const typed = parts[index].slice(0, -1)
    return typed === textOf(passage) ? [] : change(passage, typed)
  })
  return changes
    .reduceRight((rest, { start, end, text }) => rest.slice(0, start) + encodeText(text) + rest.slice(end), html)
    .replace(EMPTY, '')
}
