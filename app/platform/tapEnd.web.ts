import type { ViewProps } from 'react-native'

/** A busy browser tells of a click long after the finger has left. A finger that has moved makes none. */
const LONGEST_CLICK_DELAY = 1000

export function tapEnd(onEnd: () => void): ViewProps {
  const endLater = () => void setTimeout(onEnd, LONGEST_CLICK_DELAY)
  const props = { onResponderRelease: endLater, onResponderTerminate: endLater, onClick: onEnd }
  return props
}
