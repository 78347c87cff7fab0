/** `lock` is missing in some browsers, and in TypeScript's types. */
const orientation = window.screen.orientation as { lock?(orientation: 'landscape'): Promise<void> }

/**
 * Switches to full screen, in landscape orientation if the browser supports that. Returns the function that switches
 * back. Calls `onLeave` when the user exits full screen in the browser, e.g. with Escape.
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
