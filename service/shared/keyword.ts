import { decodeSafely } from '@/core/router/url'
import type { ApiCall } from '../apiCall'

/** Returns the search keyword in the request. Some screens URL-encode it twice, so it's decoded once more. */
export const getKeyword = (call: ApiCall) => decodeSafely(call.text('keyword'))

/** Returns the items whose text contains every word of the keyword, e.g. both words of "抹茶/红豆". */
export function filterByKeyword<Item>(call: ApiCall, items: Item[], getText: (item: Item) => string) {
  const parts = getKeyword(call)
    .toLowerCase()
    .split(/[\s/,，、]+/)
    .filter(Boolean)
  if (!parts.length) return []
  return items.filter((item) => {
    const words = getText(item).toLowerCase()
    return parts.every((part) => words.includes(part))
  })
}

/** Question words and punctuation, which say nothing about the topic of a question. */
const QUESTION_WORD_PATTERN =
  /怎么(?:办|样|回事)?|为什么|什么|如何|请问|可以|能不能|有没有|是不是|多少|哪里|还是|问题|[吗呢了的？?！!，,。、\s]/

function getCharacterPairs(text: string) {
  const letters = [...text]
  return letters.slice(1).map((letter, index) => letters[index] + letter)
}

/**
 * Returns the items whose text has at least one pair of adjacent characters in common with the keyword, most similar
 * first. Question words and punctuation in the keyword are ignored.
 */
export function findSimilar<Item>(call: ApiCall, items: Item[], getText: (item: Item) => string) {
  const pairs = getKeyword(call).toLowerCase().split(QUESTION_WORD_PATTERN).flatMap(getCharacterPairs)
  const likeness = (item: Item) => pairs.filter((pair) => getText(item).toLowerCase().includes(pair)).length
  return items.filter(likeness).sort((a, b) => likeness(b) - likeness(a))
}
