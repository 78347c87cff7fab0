import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

/**
 * Tracks the position of a finger relative to the view where the touch began, even when the finger leaves the view.
 * `locationX` and `locationY` of the events can't be used for that: on Android, they're relative to the view that is
 * currently under the finger.
 */
export function useTouchPosition() {
  /** Page coordinates of the view's top left corner. */
  const corner = useRef({ x: 0, y: 0 })
  return {
    /** Must be called in `onResponderGrant`. */
    startTouch({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
      corner.current = { x: pageX - locationX, y: pageY - locationY }
    },
    getPosition: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
      x: pageX - corner.current.x,
      y: pageY - corner.current.y,
    }),
  }
}
