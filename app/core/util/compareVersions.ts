/**
 * Compares versions such as "2.10.1". Returns -1 if the first one is older, 1 if it's newer, and 0 if they're equal.
 */
export function compareVersions(first: string, second: string) {
  const [left, right] = [first, second].map((version) => version.split('.').map(Number))
  for (let index = 0; index < Math.max(left.length, right.length); index++) {
    const difference = (left[index] || 0) - (right[index] || 0)
    if (difference) return Math.sign(difference)
  }
  return 0
}
