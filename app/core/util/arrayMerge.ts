/** Concatenates two arrays. If several items have the same value at `key`, only the first one is kept. */
export function arrayMerge<Item>(a: readonly Item[], b: readonly Item[], key: keyof Item): Item[] {
  const seen = new Set()
  return [...a, ...b].filter((item) => !seen.has(item[key]) && seen.add(item[key]))
}
