import { useEffect, useRef, useState } from 'react'
import type { Animated, FlatList } from 'react-native'
import { useIsPast } from '@/components/ui/useIsPast'
import { message } from '@/core/util/message'
import { useStable } from '@/core/util/useStable'
import { isOwned } from '@/view/shared/ownership'
import { isSeries } from '../courseOffer'
import type { LessonProps } from './LessonScreen'
import { LESSON_TABS_HEIGHT, type LessonTab } from './LessonTabs'
import type { LessonRow } from './lessonRows'

/** New rows have to be measured before the list can scroll to them. */
const MEASURE_TIME = 500

/** The tabs of a series. They stay in view, below whatever covers the top of the page so high. */
export function useLessonTabs({ data: course, goodDishs }: LessonProps, scrollY: Animated.Value, top: number) {
  const isOwnSeries = isSeries(course) && isOwned(course)
  const [selectedKey, select] = useState<LessonTab>(isOwnSeries ? 'directory' : 'introduce')
  const [taps, setTaps] = useState(0)
  /** Where the tabs end in the list. */
  const [end, setEnd] = useState<number>()
  const list = useRef<FlatList<LessonRow>>(null)
  const offset = end && end - LESSON_TABS_HEIGHT - top
  const isStuck = useIsPast(scrollY, offset ?? Number.POSITIVE_INFINITY) && isSeries(course)

  useEffect(() => {
    if (isOwnSeries) select('directory')
  }, [isOwnSeries])

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a tap scrolls
  useEffect(() => {
    if (!taps || offset === undefined) return
    const timer = setTimeout(() => list.current?.scrollToOffset({ offset }), MEASURE_TIME)
    return () => clearTimeout(timer)
  }, [taps])

  const onSelect = useStable((key: LessonTab) => {
    if (key === selectedKey) return
    if (key === 'dish' && goodDishs.get('data').isEmpty() && !goodDishs.get('hasMore')) return message('暂无作业')
    select(key)
    setTaps(taps + 1)
  })
  return { isStuck, top, bar: { selectedKey, onSelect }, list: { listRef: list, offset, onMeasure: setEnd } }
}
