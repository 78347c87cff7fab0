import { useEffect, useRef, useState } from 'react'
import type { Animated, FlatList } from 'react-native'
import { useIsPast } from '@/components/ui/useIsPast'
import { useIsInFront } from '@/core/navigation/useIsInFront'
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
  /** The tab whose start the page has scrolled to, or with which it has opened. */
  const reached = useRef(selectedKey)
  const isInFront = useIsInFront()
  /** Where the tabs end in the list. */
  const [end, setEnd] = useState<number>()
  const list = useRef<FlatList<LessonRow>>(null)
  const offset = end && end - LESSON_TABS_HEIGHT - top
  const isStuck = useIsPast(scrollY, offset ?? Number.POSITIVE_INFINITY) && isSeries(course)

  useEffect(() => {
    if (isOwnSeries) select('directory')
  }, [isOwnSeries])

  // Nothing scrolls on a covered screen, and the page of a series that has been bought there has another height.
  useEffect(() => {
    if (selectedKey === reached.current || !isInFront || offset === undefined) return
    const timer = setTimeout(() => {
      reached.current = selectedKey
      list.current?.scrollToOffset({ offset })
    }, MEASURE_TIME)
    return () => clearTimeout(timer)
  }, [selectedKey, isInFront, offset])

  const onSelect = useStable((key: LessonTab) => {
    if (key === selectedKey) return
    if (key === 'dish' && goodDishs.get('data').isEmpty() && !goodDishs.get('hasMore')) return message('暂无作业')
    select(key)
  })
  return { isStuck, top, bar: { selectedKey, onSelect }, list: { listRef: list, offset, onMeasure: setEnd } }
}
