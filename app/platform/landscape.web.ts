/** Not every browser can turn the screen, and TypeScript has left the method out. */
const orientation = window.screen.orientation as { lock?(orientation: 'landscape'): Promise<void> }

/**
 * Gives the app the whole screen, on its side where the browser can turn it, and ends that with the function that it
 * gives. `onLeave` is called when the user ends it, with a key of the browser.
 */
export function enterLandscape(onLeave: () => void) {
  const watch = () => {
    if (!document.fullscreenElement) onLeave()
  }
  document.documentElement
    .requestFullscreen?.()
    .then(() => {
      document.addEventListener('fullscreenchange', watch)
      return orientation?.lock?.('landscape')
    })
    .catch(() => {})
  return () => {
    document.removeEventListener('fullscreenchange', watch)
    if (document.fullscreenElement) document.exitFullscreen().catch(() => {})
  }
}
