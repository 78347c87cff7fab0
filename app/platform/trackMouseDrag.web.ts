/** A mouse press that moves farther than this many pixels is a drag, not a click. */
const DRAG_THRESHOLD = 5

const preventEvent = (event: Event) => event.preventDefault()
const stopEvent = (event: Event) => event.stopPropagation()

/**
 * Tracks a mouse drag that starts with the event `down`: calls `onMove` for each move, and `onEnd` when the button is
 * released. A click without a drag calls neither.
 */
export function trackMouseDrag(down: MouseEvent, onMove: (event: MouseEvent) => void, onEnd: () => void) {
  if (down.button !== 0 || (down.target as Element).closest('input, textarea')) return
  let isDrag = false
  const listenerAbort = new AbortController()
  const { signal } = listenerAbort

  const move = (event: MouseEvent) => {
    isDrag ||= Math.hypot(event.clientX - down.clientX, event.clientY - down.clientY) > DRAG_THRESHOLD
    if (isDrag) onMove(event)
  }
  const release = () => {
    listenerAbort.abort()
    if (!isDrag) return
    onEnd()
    // Suppress the click event that browsers fire after the mouse button is released.
    window.addEventListener('click', stopEvent, { capture: true, once: true })
    setTimeout(() => window.removeEventListener('click', stopEvent, { capture: true }))
  }
  window.addEventListener('mousemove', move, { signal })
  window.addEventListener('mouseup', release, { signal })
  window.addEventListener('selectstart', preventEvent, { signal })
  window.addEventListener('dragstart', preventEvent, { signal })
}
