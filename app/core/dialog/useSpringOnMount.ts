import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { supportsNativeDriver } from '@/platform/nativeDriver'

/** Returns an animated value that springs from 0 to 1 when the component mounts. */
export function useSpringOnMount() {
  const [factor] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.spring(factor, { toValue: 1, useNativeDriver: supportsNativeDriver }).start()
  }, [factor])
  return factor
}
