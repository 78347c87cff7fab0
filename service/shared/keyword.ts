import { decode } from '../../app/core/router/url'
import type { Call } from '../call'

/** What the visitor searches for. Some screens encode it once more than others. */
export const keywordOf = (call: Call) => decode(call.text('keyword'))

/** Those whose words hold every part of the keyword, so that "抹茶/红豆" asks for both. */
export function matching<Item>(call: Call, items: Item[], wordsOf: (item: Item) => string) {
  const parts = keywordOf(call)
    .toLowerCase()
    .split(/[\s/,，、]+/)
    .filter(Boolean)
  if (!parts.length) return []
  return items.filter((item) => {
    const words = wordsOf(item).toLowerCase()
    return parts.every((part) => words.includes(part))
  })
}

/** Those with two neighbouring characters of the keyword, the most like it first. */
export function similar<Item>(call: Call, items: Item[], wordsOf: (item: Item) => string) {
  const letters = [...keywordOf(call).toLowerCase()]
  const pairs = letters.slice(1).map((letter, place) => letters[place] + letter)
  const likeness = (item: Item) => pairs.filter((pair) => wordsOf(item).toLowerCase().includes(pair)).length
  return items.filter(likeness).sort((a, b) => likeness(b) - likeness(a))
}
