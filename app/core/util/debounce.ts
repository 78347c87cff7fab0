/** Joins a burst of calls into one, made `wait` milliseconds after the last of them. */
export function debounce<Args extends unknown[]>(task: (...args: Args) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout>
  const later = (...args: Args) => {
    clearTimeout(timer)
    timer = setTimeout(() => task(...args), wait)
  }
  return Object.assign(later, { cancel: () => clearTimeout(timer) })
}
