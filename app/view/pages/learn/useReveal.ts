import { useEffect, useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'
import { useStable } from '@/core/util/useStable'

/** Brings the current item of a strip into view, at rest so far from its left edge. */
export function useReveal(current: number, margin: number) {
  const strip = useRef<ScrollView>(null)
  const offsets = useRef<number[]>([])

  const reveal = useStable(() => {
    const offset = offsets.current[current]
    if (offset !== undefined) strip.current?.scrollTo({ x: Math.max(0, offset - margin) })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the strip moves when the choice does
  useEffect(reveal, [current])

  return {
    strip,
    /** For the item's `onLayout`. */
    placeOf: (index: number) => (event: LayoutChangeEvent) => {
      const isNew = offsets.current[index] === undefined
      offsets.current[index] = event.nativeEvent.layout.x
      // A strip opens with its current item in view.
      if (isNew && index === current) reveal()
    },
  }
}
