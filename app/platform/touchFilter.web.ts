import type { ViewProps } from 'react-native'

/** All that a browser makes of a touch. */
const DEEDS = ['touchstart', 'touchmove', 'touchend', 'mousedown', 'mouseup', 'click']

export function touchFilter(isIgnored: (time: number) => boolean): ViewProps {
  // What lies beside it are other apps.
  const app = document.getElementById('root')
  let isOff = false
  app?.addEventListener(
    'pointerdown',
    (event) => {
      isOff = isIgnored(event.timeStamp)
    },
    true,
  )
  for (const deed of DEEDS) {
    const stop = (event: Event) => {
      if (!isOff) return
      event.stopPropagation()
      // No text field takes the focus, and no link opens.
      if (event instanceof MouseEvent) event.preventDefault()
      // Keys make clicks, too.
      if (deed === 'click') isOff = false
    }
    app?.addEventListener(deed, stop, { capture: true, passive: deed.startsWith('touch') })
  }
  return {}
}
