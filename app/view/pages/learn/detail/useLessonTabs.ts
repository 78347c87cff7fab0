import { useEffect, useRef, useState } from 'react'
import type { Animated, FlatList } from 'react-native'
import { useIsScrolledPast } from '@/components/ui/useIsScrolledPast'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { message } from '@/core/util/message'
import { useStableCallback } from '@/core/util/useStableCallback'
import { ownsCourse } from '@/view/shared/ownership'
import { isSeries } from '../courseOffer'
import type { SharedLessonProps } from './LessonScreen'
import { LESSON_TABS_HEIGHT, type LessonTabKey } from './LessonTabs'
import type { LessonPageRow } from './rowFactoriesByTab'

/**
 * Delay before scrolling to the rows of a new tab, in ms. The list can't scroll to rows that it hasn't measured yet.
 */
const TAB_SCROLL_DELAY_MS = 500

/**
 * Returns the state of the tabs on the page of a series. When the user scrolls down, the tabs stick below the header or
 * the pinned video. `top` is the height of the header or the video.
 */
export function useLessonTabs({ data: course, goodDishs }: SharedLessonProps, scrollY: Animated.Value, top: number) {
  const isOwnSeries = isSeries(course) && ownsCourse(course)
  const [selectedKey, select] = useState<LessonTabKey>(isOwnSeries ? 'directory' : 'introduce')
  /** The tab that was selected when the list last scrolled to the first row of a tab. */
  const lastScrolledTab = useRef(selectedKey)
  const isFocused = useIsScreenFocused()
  /** Height of the list's header, which ends with the tabs; undefined until it's measured. */
  const [headerHeight, setHeaderHeight] = useState<number>()
  const list = useRef<FlatList<LessonPageRow>>(null)
  const offset = headerHeight && headerHeight - LESSON_TABS_HEIGHT - top
  const isStuck = useIsScrolledPast(scrollY, offset ?? Number.POSITIVE_INFINITY) && isSeries(course)

  useEffect(() => {
    if (isOwnSeries) select('directory')
  }, [isOwnSeries])

  // When another tab is selected, scroll to its first row. If another screen covers this one, wait until that screen is
  // closed: a covered list can't scroll.
  useEffect(() => {
    if (selectedKey === lastScrolledTab.current || !isFocused || offset === undefined) return
    const timer = setTimeout(() => {
      lastScrolledTab.current = selectedKey
      list.current?.scrollToOffset({ offset })
    }, TAB_SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [selectedKey, isFocused, offset])

  const onSelect = useStableCallback((key: LessonTabKey) => {
    if (key === selectedKey) return
    if (key === 'dish' && goodDishs.get('data').isEmpty() && !goodDishs.get('hasMore')) return message('暂无作业')
    select(key)
  })
  return { isStuck, top, bar: { selectedKey, onSelect }, list: { listRef: list, offset, onMeasure: setHeaderHeight } }
}
