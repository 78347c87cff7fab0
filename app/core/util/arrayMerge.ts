/** Joins two lists. Of the items that have the same value at `key` the first one stays. */
export function arrayMerge<Item>(a: readonly Item[], b: readonly Item[], key: keyof Item): Item[] {
  const seen = new Set()
  return [...a, ...b].filter((item) => !seen.has(item[key]) && seen.add(item[key]))
}
