/** Below 0 when the first of two dotted versions is the older one, above 0 when it is the newer. */
export function compareVersions(first: string, second: string) {
  const [left, right] = [first, second].map((version) => version.split('.').map(Number))
  for (let index = 0; index < Math.max(left.length, right.length); index++) {
    const difference = (left[index] || 0) - (right[index] || 0)
    if (difference) return Math.sign(difference)
  }
  return 0
}
