/** A count as cards show it: from ten thousand on in units of 万, cut to one decimal. */
export function shortForNumber(count: number) {
  return count < 10_000 ? String(count) : `${Math.floor(count / 1000) / 10}万`
}
