/**
 * Formats a count for display. From 10,000 on it's in units of 万 (ten thousand), rounded down to one decimal: "1.2万".
 */
export function shortForNumber(count: number) {
  return count < 10_000 ? String(count) : `${Math.floor(count / 1000) / 10}万`
}
