import { decode } from '@/core/router/url'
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

/** What people ask with, whatever they ask about. */
const ASKING =
  /怎么(?:办|样|回事)?|为什么|什么|如何|请问|可以|能不能|有没有|是不是|多少|哪里|还是|问题|[吗呢了的？?！!，,。、\s]/

function pairsOf(text: string) {
  const letters = [...text]
  return letters.slice(1).map((letter, index) => letters[index] + letter)
}

/** Those with two neighbouring characters of what the keyword is about, the most like it first. */
export function similar<Item>(call: Call, items: Item[], wordsOf: (item: Item) => string) {
  const pairs = keywordOf(call).toLowerCase().split(ASKING).flatMap(pairsOf)
  const likeness = (item: Item) => pairs.filter((pair) => wordsOf(item).toLowerCase().includes(pair)).length
  return items.filter(likeness).sort((a, b) => likeness(b) - likeness(a))
}
