import { distributeAmongPassages, distributeAmongPieces } from './distributeText'
import { getPassageText, parsePassages } from './htmlToText'

/** Escapes text for use between HTML tags. Not for attributes: quotes stay as they are. */
export const escapeTextForHtml = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** Matches a list item without text or pictures, and the whitespace after it. */
const EMPTY_LIST_ITEM_PATTERN =
  /<li\b[^>]*>(<\/?(a|b|br|code|del|div|em|font|h\d|i|p|s|small|span|strong|u)\b[^>]*>)*<\/li>\s*/g

/**
 * Replaces the text in the HTML with `text`, which is the edited result of `htmlToText`. Unchanged parts keep their
 * formatting, and pictures stay where they are.
 */
export async function replaceHtmlText(html: string, text: string) {
  const passages = await parsePassages(html)
  if (!passages.length) return escapeTextForHtml(text) + html

  const originalTexts = passages.map((passage) => `${getPassageText(passage)}\n`)
  const editedTexts = distributeAmongPassages(originalTexts, `${text}\n`)
  let result = ''
  let copiedUntil = 0
  for (const [index, passage] of passages.entries()) {
    if (editedTexts[index] === originalTexts[index]) continue
    const editedPieces = distributeAmongPieces(passage, editedTexts[index].slice(0, -1))
    for (const [pieceIndex, { text, start, end }] of passage.entries()) {
      // Skip unchanged pieces, except empty ones: replacing those removes line breaks in the HTML source that would
      // become visible next to new text.
      if (text && text === editedPieces[pieceIndex]) continue
      // The app ignores a line break that is alone between two tags, so write it as `<br>`. It also ignores a single
      // `<br>` directly before a picture, so write two.
      const needsTags = editedPieces[pieceIndex] === '\n' || html.startsWith('<br', start)
      const tags = html.startsWith('<img', end) ? '<br><br>' : '<br>'
      result +=
        html.slice(copiedUntil, start) +
        escapeTextForHtml(editedPieces[pieceIndex]).replaceAll('\n', needsTags ? tags : '\n')
      copiedUntil = end
    }
  }
  // Remove list items that have become empty, but keep those that were already empty before.
  return (result + html.slice(copiedUntil)).replace(EMPTY_LIST_ITEM_PATTERN, (bullet) =>
    html.includes(bullet) ? bullet : '',
  )
}
