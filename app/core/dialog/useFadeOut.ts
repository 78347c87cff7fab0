import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { supportsNativeDriver } from '@/platform/nativeDriver'

const DISPLAY_TIME_MS = 1500
const FADE_DURATION_MS = 1000

/** Returns the opacity of a tip that fades out after a moment. */
export function useFadeOut(onFaded: () => void, isDisabled = false) {
  const [opacity] = useState(() => new Animated.Value(1))
  const latest = useRef(onFaded)
  latest.current = onFaded
  useEffect(() => {
    if (isDisabled) return
    const fade = Animated.timing(opacity, {
      toValue: 0,
      duration: FADE_DURATION_MS,
      useNativeDriver: supportsNativeDriver,
      // With the default, true, lists would render no further rows until the animation has ended.
      isInteraction: false,
    })
    const timer = setTimeout(() => fade.start(({ finished }) => finished && latest.current()), DISPLAY_TIME_MS)
    return () => {
      clearTimeout(timer)
      fade.stop()
    }
  }, [opacity, isDisabled])
  return opacity
}
