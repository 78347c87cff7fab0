import { readPassages, textOf } from './htmlToText'
import { shareLetters, shareLines } from './shareText'

/** Text as HTML that shows it: these signs would begin a tag or stand for another one. */
export const encodeText = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** A bullet in which nothing is left but looks, with the space behind it. */
const EMPTY = /<li\b[^>]*>(<\/?(a|b|br|code|del|div|em|font|h\d|i|p|s|small|span|strong|u)\b[^>]*>)*<\/li>\s*/g

/** The HTML with another text. What is left of the former one keeps its tags, and pictures stay where they are. */
export async function replaceText(html: string, text: string) {
  const passages = await readPassages(html)
  if (!passages.length) return encodeText(text) + html

  const former = passages.map((passage) => `${textOf(passage)}\n`)
  const typed = shareLines(former, `${text}\n`)
  let result = ''
  let done = 0
  for (const [index, passage] of passages.entries()) {
    if (typed[index] === former[index]) continue
    const texts = shareLetters(passage, typed[index].slice(0, -1))
    for (const [at, { text, start, end }] of passage.entries()) {
      // Empty ones are written, too: a line break of the source, which means nothing there, would count beside new text.
      if (text && text === texts[at]) continue
      // A line break alone would mean nothing between two tags, and its own tag nothing before a picture.
      const needsTags = texts[at] === '\n' || html.startsWith('<br', start)
      const tags = html.startsWith('<img', end) ? '<br><br>' : '<br>'
      result += html.slice(done, start) + encodeText(texts[at]).replaceAll('\n', needsTags ? tags : '\n')
      done = end
    }
  }
  // Bullets that were empty before stay.
  return (result + html.slice(done)).replace(EMPTY, (bullet) => (html.includes(bullet) ? bullet : ''))
}
