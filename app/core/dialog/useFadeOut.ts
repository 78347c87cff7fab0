import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { nativeDriver } from '@/platform/nativeDriver'

const SHOWN_TIME = 1500
const FADE_TIME = 1000

/** The opacity of a tip that leaves by itself; `onFaded` runs when it has gone. */
export function useFadeOut(onFaded: () => void, isDisabled = false) {
  const [opacity] = useState(() => new Animated.Value(1))
  const latest = useRef(onFaded)
  latest.current = onFaded
  useEffect(() => {
    if (isDisabled) return
    const fade = Animated.timing(opacity, {
      toValue: 0,
      duration: FADE_TIME,
      useNativeDriver: nativeDriver,
      // Lists go on drawing rows.
      isInteraction: false,
    })
    const timer = setTimeout(() => fade.start(({ finished }) => finished && latest.current()), SHOWN_TIME)
    return () => {
      clearTimeout(timer)
      fade.stop()
    }
  }, [opacity, isDisabled])
  return opacity
}
