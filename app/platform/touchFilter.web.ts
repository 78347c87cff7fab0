import type { ViewProps } from 'react-native'

/** All events that a browser fires for one touch. */
const TOUCH_EVENTS = ['touchstart', 'touchmove', 'touchend', 'mousedown', 'mouseup', 'click']

export function getTouchFilterProps(isIgnored: (time: number) => boolean): ViewProps {
  // The dialogs that stand for WeChat and other apps in browsers are outside this element: their touches aren't
  // ignored.
  const app = document.getElementById('root')
  let isTouchIgnored = false
  app?.addEventListener(
    'pointerdown',
    (event) => {
      isTouchIgnored = isIgnored(event.timeStamp)
    },
    true,
  )
  for (const eventType of TOUCH_EVENTS) {
    const stop = (event: Event) => {
      if (!isTouchIgnored) return
      event.stopPropagation()
      // Prevents text fields from getting the focus, and links from opening.
      if (event instanceof MouseEvent) event.preventDefault()
      // The click is the last event of a touch. Without this reset, a later click by keyboard would be blocked, too.
      if (eventType === 'click') isTouchIgnored = false
    }
    app?.addEventListener(eventType, stop, { capture: true, passive: eventType.startsWith('touch') })
  }
  return {}
}
