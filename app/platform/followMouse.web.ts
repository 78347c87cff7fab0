/** A press that moves farther than this is no click. */
const SLOP = 5

const prevent = (event: Event) => event.preventDefault()
const stop = (event: Event) => event.stopPropagation()

/** Reports a mouse that drags, from where its button went down until it is released. */
export function followMouse(down: MouseEvent, onMove: (event: MouseEvent) => void, onEnd: () => void) {
  if (down.button !== 0 || (down.target as Element).closest('input, textarea')) return
  let isDrag = false
  const following = new AbortController()
  const { signal } = following

  const move = (event: MouseEvent) => {
    isDrag ||= Math.hypot(event.clientX - down.clientX, event.clientY - down.clientY) > SLOP
    if (isDrag) onMove(event)
  }
  const release = () => {
    following.abort()
    if (!isDrag) return
    onEnd()
    // The browser follows the release with a click on what lies under the mouse.
    window.addEventListener('click', stop, { capture: true, once: true })
    setTimeout(() => window.removeEventListener('click', stop, { capture: true }))
  }
  window.addEventListener('mousemove', move, { signal })
  window.addEventListener('mouseup', release, { signal })
  window.addEventListener('selectstart', prevent, { signal })
  window.addEventListener('dragstart', prevent, { signal })
}
