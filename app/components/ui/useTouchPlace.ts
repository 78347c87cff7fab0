import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

/**
 * Tells where a finger is in the view that it has touched, also once it has left that: a phone tells `locationX` and
 * `locationY` in whatever lies below the finger by then.
 */
export function useTouchPlace() {
  /** Where the view begins on the page. */
  const corner = useRef({ x: 0, y: 0 })
  return {
    /** For `onResponderGrant`. */
    begin({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
      corner.current = { x: pageX - locationX, y: pageY - locationY }
    },
    find: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
      x: pageX - corner.current.x,
      y: pageY - corner.current.y,
    }),
  }
}
