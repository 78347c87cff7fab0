import { useEffect, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { overlays } from '@/core/overlay/overlays'
import { nativeDriver } from '@/platform/nativeDriver'

interface Slide {
  /** How far below its place the panel starts. */
  from: number
  /** How far it has moved when it closes. */
  to?: number
  duration: number
}

/** Slides a panel into its place when it appears, and out again before its owner takes it away. */
export function usePanelSlide({ from, to = from, duration }: Slide) {
  const [offset] = useState(() => new Animated.Value(from))
  const isLeaving = useRef(false)

  const move = (toValue: number) =>
    Animated.timing(offset, { toValue, duration, easing: Easing.linear, useNativeDriver: nativeDriver })

  // biome-ignore lint/correctness/useExhaustiveDependencies: it enters once
  useEffect(() => move(0).start(), [])

  return {
    style: { transform: [{ translateY: offset }] },
    /** `then` runs once the panel is out. Of several taps the first counts: the others give false. */
    close(then?: () => void) {
      if (isLeaving.current) return false
      isLeaving.current = true
      move(to).start(then)
      return true
    },
  }
}

/** The same for an overlay, which closes itself. */
export function useSlide(node: number | undefined, slide: Slide) {
  const { style, close } = usePanelSlide(slide)
  return {
    style,
    close: (then?: () => void) =>
      close(() => {
        overlays.hideView(node)
        then?.()
      }),
  }
}
