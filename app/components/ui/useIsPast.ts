import { useEffect, useState } from 'react'
import type { Animated } from 'react-native'

/** Whether the page has been scrolled so far. */
export function useIsPast(scrollY: Animated.Value, limit: number) {
  const [isPast, setPast] = useState(false)
  useEffect(() => {
    const compare = (value: number) => setPast(value >= limit)
    const listener = scrollY.addListener(({ value }) => compare(value))
    // The one way to read it now.
    scrollY.stopAnimation(compare)
    return () => scrollY.removeListener(listener)
  }, [scrollY, limit])
  return isPast
}
