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
