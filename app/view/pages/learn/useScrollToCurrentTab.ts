import { useEffect, useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'
import { useStableCallback } from '@/core/util/useStableCallback'

/**
 * Scrolls a horizontal strip of tabs so that the current tab is visible, at the distance `margin` from the left edge.
 */
export function useScrollToCurrentTab(current: number, margin: number) {
  const scrollViewRef = useRef<ScrollView>(null)
  const offsets = useRef<number[]>([])

  const scrollToCurrentTab = useStableCallback(() => {
    const offset = offsets.current[current]
    if (offset !== undefined) scrollViewRef.current?.scrollTo({ x: Math.max(0, offset - margin) })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: scroll whenever the current tab changes
  useEffect(scrollToCurrentTab, [current])

  return {
    strip: scrollViewRef,
    getLayoutHandler: (index: number) => (event: LayoutChangeEvent) => {
      const isNew = offsets.current[index] === undefined
      offsets.current[index] = event.nativeEvent.layout.x
      // When the strip is mounted, scroll to the current tab as soon as its position is known.
      if (isNew && index === current) scrollToCurrentTab()
    },
  }
}
