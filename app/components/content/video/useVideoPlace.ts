import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { common } from '@/core/style/common'
import { nativeDriver } from '@/platform/nativeDriver'

export const VIDEO_HEIGHT = (common.size.width * 9) / 16

/** Places a video over the page that scrolls below it: while it plays it stays, while it is paused it moves away. */
export function useVideoPlace(isPaused: boolean) {
  const [{ isFree, ...placement }] = useState(() => {
    const scrollY = new Animated.Value(0)
    const isFree = new Animated.Value(0)
    const away = Animated.multiply(scrollY, isFree)
    const mapping = [{ nativeEvent: { contentOffset: { y: scrollY } } }]
    return {
      isFree,
      scrollY,
      follow: Animated.event(mapping, { useNativeDriver: nativeDriver }),
      place: { transform: [{ translateY: Animated.multiply(away, -1) }] },
      /** How much of the video has left the screen, from 0 to 1. */
      progress: away.interpolate({ inputRange: [0, VIDEO_HEIGHT], outputRange: [0, 1], extrapolate: 'clamp' }),
    }
  })
  // A phone moves the video by itself, but measures its buttons where they were drawn last.
  const [, redraw] = useState(isPaused)
  useEffect(() => {
    isFree.setValue(Number(isPaused))
    redraw(isPaused)
  }, [isFree, isPaused])
  return placement
}
