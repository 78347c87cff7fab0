/** Returns a function that runs the task once for a series of calls: `wait` milliseconds after the last one. */
export function debounce<Args extends unknown[]>(task: (...args: Args) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout>
  const later = (...args: Args) => {
    clearTimeout(timer)
    timer = setTimeout(() => task(...args), wait)
  }
  return Object.assign(later, { cancel: () => clearTimeout(timer) })
}
