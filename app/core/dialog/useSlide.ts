import { useEffect, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { overlays } from '@/core/overlay/overlays'
import { supportsNativeDriver } from '@/platform/nativeDriver'

interface SlideOptions {
  /** Vertical offset at which the panel starts. Positive values are below its final position. */
  from: number
  /** Vertical offset to which the panel slides when it closes. Defaults to `from`. */
  to?: number
  duration: number
}

/** Slides a panel in when it mounts. The returned `close` slides it out again, after which the caller unmounts it. */
export function usePanelSlide({ from, to = from, duration }: SlideOptions) {
  const [offset] = useState(() => new Animated.Value(from))
  const isLeaving = useRef(false)

  const move = (toValue: number) =>
    Animated.timing(offset, { toValue, duration, easing: Easing.linear, useNativeDriver: supportsNativeDriver })

  // biome-ignore lint/correctness/useExhaustiveDependencies: the panel slides in only on mount
  useEffect(() => move(0).start(), [])

  return {
    style: { transform: [{ translateY: offset }] },
    /** Calls `then` when the panel has slid out. Returns false if the panel is already closing, as on a double tap. */
    close(then?: () => void) {
      if (isLeaving.current) return false
      isLeaving.current = true
      move(to).start(then)
      return true
    },
  }
}

/** Like `usePanelSlide`, but `close` also removes the overlay. */
export function useOverlaySlide(node: number | undefined, slide: SlideOptions) {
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
