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
 * Returns the state of the tabs on the page of a series. When the user scrolls past them, they stick to the top, below
 * the header or the video, whose height is `top`.
 */
export function useLessonTabs({ data: course, goodDishs }: SharedLessonProps, scrollY: Animated.Value, top: number) {
  const isOwnSeries = isSeries(course) && ownsCourse(course)
  const [selectedKey, select] = useState<LessonTabKey>(isOwnSeries ? 'directory' : 'introduce')
  /** The tab for which the list has already been scrolled. When another one is selected, the list scrolls again. */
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

  // When another tab is selected, scroll to its first row. If another screen covers this one, wait until it's closed: a
  // covered list can't scroll. `offset` may change in the meantime: the header gets a different height if the user buys
  // the series on another screen.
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
