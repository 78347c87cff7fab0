import { useEffect, useState } from 'react'
import type { Animated } from 'react-native'

/** Re-renders the component only when the result changes, not on every scroll event. */
export function useIsScrolledPast(scrollY: Animated.Value, limit: number) {
  const [isPast, setPast] = useState(false)
  useEffect(() => {
    const compare = (value: number) => setPast(value >= limit)
    const listener = scrollY.addListener(({ value }) => compare(value))
    // Animated values have no getter: `stopAnimation` is the only way to read the current value.
    scrollY.stopAnimation(compare)
    return () => scrollY.removeListener(listener)
  }, [scrollY, limit])
  return isPast
}
