import { useEffect, useState } from 'react'
import type { Animated } from 'react-native'

/** Returns whether a page is scrolled to `limit` or further. The component re-renders only when this changes. */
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
