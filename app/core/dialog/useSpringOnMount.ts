import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { supportsNativeDriver } from '@/platform/nativeDriver'

export function useSpringOnMount() {
  const [factor] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.spring(factor, { toValue: 1, useNativeDriver: supportsNativeDriver }).start()
  }, [factor])
  return factor
}
