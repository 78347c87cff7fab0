import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { common } from '@/core/style/common'
import { supportsNativeDriver } from '@/platform/nativeDriver'

export const VIDEO_HEIGHT = (common.size.width * 9) / 16

/**
 * Positions a video on top of a scrolling page. While the video plays, it stays at the top of the screen. While it's
 * paused, it scrolls with the page.
 */
export function useStickyVideo(isPaused: boolean) {
  const [{ isFree, ...placement }] = useState(() => {
    const scrollY = new Animated.Value(0)
    const isFree = new Animated.Value(0)
    const away = Animated.multiply(scrollY, isFree)
    const mapping = [{ nativeEvent: { contentOffset: { y: scrollY } } }]
    return {
      isFree,
      scrollY,
      handleScroll: Animated.event(mapping, { useNativeDriver: supportsNativeDriver }),
      positionStyle: { transform: [{ translateY: Animated.multiply(away, -1) }] },
      /** How much of the video has been scrolled out of view, from 0 (nothing) to 1 (all of it). */
      progress: away.interpolate({ inputRange: [0, VIDEO_HEIGHT], outputRange: [0, 1], extrapolate: 'clamp' }),
    }
  })
  // On phones, the video is moved by the native driver, without a render. But presses are matched to where the buttons
  // were at the last render, so render again when the video is paused or resumed.
  const [, rerender] = useState(isPaused)
  useEffect(() => {
    isFree.setValue(Number(isPaused))
    rerender(isPaused)
  }, [isFree, isPaused])
  return placement
}
