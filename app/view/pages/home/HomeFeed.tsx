import type { List } from 'immutable'
import { memo, type ReactNode, useMemo, useRef, useState } from 'react'
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'
import { LIST_WINDOW_SIZE } from '@/components/ui/ListView'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { noScrollAnchorStyle } from '@/components/ui/noScrollAnchorStyle'
import { useScrollRestoration } from '@/components/ui/RestoringScrollView'
import { analyseModule } from '@/core/errors/analyseModule'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import { RefreshControl } from '@/platform/RefreshControl'
import type { CourseList } from '@/view/shared/recommendCourseModel'
import type { FeedTab } from '@/view/shared/TabbedFeed'
import { FEED_TABS_HEIGHT, FeedTabs } from './FeedTabs'
import { type FeedCardRow, toFeedRows } from './feedRows'
import { FEED_ROW_HEIGHT, HomeRecommendCell } from './HomeRecommendCell'
import type { FeedItem } from './homeTypes'

interface HomeFeedProps {
  tabs: List<Immutable<FeedTab>>
  selectedIndex: number
  /** The rows of the selected tab. */
  recipes: PageState<FeedItem>
  /** Courses to show between the recipe cards. */
  courses: CourseList
  /** Selects the tab with this index and reloads its rows. */
  fetch(index: number): unknown
  /** Content above the tabs. It scrolls away with the list. */
  children: ReactNode
}

const INITIAL_ROW_COUNT = 3
const REFRESH_INDICATOR_MS = 2000

/** Placeholder for the row with the tabs. It is the first row of the list, and sticks to the top while scrolling. */
const TABS_PLACEHOLDER_ROW: FeedCardRow = { key: 'tabs', cards: [] }

/** The feed of the home page: tabs, and below them an infinite list of cards in two columns. */
export function HomeFeed(props: HomeFeedProps) {
  const { tabs, selectedIndex, recipes, courses, fetch, children } = props
  const fetchMore = recipes.get('fetchNext')
  const list = useRef<FlatList<FeedCardRow>>(null)
  const offset = useRef(0)
  const { renderScrollComponent } = useScrollRestoration(INITIAL_ROW_COUNT)
  const headerHeight = useRef(0)
  const [height, setHeight] = useState(common.size.height)
  const [isStuck, setStuck] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)
  const items = recipes.get('data')
  const rows = useMemo(
    () => [TABS_PLACEHOLDER_ROW, ...toFeedRows(selectedIndex, items, courses)],
    [selectedIndex, items, courses],
  )

  const refresh = async () => {
    setRefreshing(true)
    fetch(selectedIndex)
    await delay(REFRESH_INDICATOR_MS)
    setRefreshing(false)
  }

  const selectTab = (index: number) => {
    analyseModule.trackEventWithMap('click_index_flow_sort', { sort: tabs.get(index)?.get('title') ?? '' })
    fetch(index)
    // Scroll back to the first card of the tab. Jump there if the user has scrolled down: an animation would run
    // through all the cards in between.
    list.current?.scrollToOffset({ offset: headerHeight.current, animated: !isStuck })
  }

  const measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout
    const growth = headerHeight.current && height - headerHeight.current
    const isReadingFeed = offset.current > 0 && offset.current + common.size.height / 2 > headerHeight.current
    // When the header grows while the user is looking at the cards below it, scroll by the same distance, so that the
    // cards don't move.
    if (growth && isReadingFeed) list.current?.scrollToOffset({ offset: offset.current + growth, animated: false })
    headerHeight.current = height
  }

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
    setStuck(offset.current >= headerHeight.current)
  }

  const retry = items.isEmpty() ? () => fetch(selectedIndex) : fetchMore
  const footer = (
    <LoadMoreFooter
      hasMore={recipes.get('hasMore')}
      endHidden={false}
      onRetry={recipes.get('hasFailed') ? retry : undefined}
    />
  )

  return (
    <FlatList
      ref={list}
      style={[styles.list, noScrollAnchorStyle]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      data={rows}
      keyExtractor={(row) => row.key}
      renderItem={({ item }) =>
        item === TABS_PLACEHOLDER_ROW ? (
          <FeedTabs tabs={tabs} selectedIndex={selectedIndex} isStuck={isStuck} onSelect={selectTab} />
        ) : (
          <CardRow cards={item.cards} />
        )
      }
      // Without this, FlatList uses the offsets from `onLayout`. In a browser they become outdated when the header
      // grows, because `onLayout` isn't called for rows that only move.
      getItemLayout={(_, index) => ({
        index,
        length: index === 0 ? FEED_TABS_HEIGHT : FEED_ROW_HEIGHT,
        offset: headerHeight.current + (index === 0 ? 0 : FEED_TABS_HEIGHT + (index - 1) * FEED_ROW_HEIGHT),
      })}
      initialNumToRender={INITIAL_ROW_COUNT}
      windowSize={LIST_WINDOW_SIZE}
      renderScrollComponent={renderScrollComponent}
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={[1]}
      ListHeaderComponent={<View onLayout={measureHeader}>{children}</View>}
      // While the feed is empty, the footer fills the screen below the tabs. Otherwise the list would be too short to
      // keep the tabs at the top, and would jump down.
      ListFooterComponent={
        items.isEmpty() ? <View style={{ height: height - FEED_TABS_HEIGHT }}>{footer}</View> : footer
      }
      onScroll={handleScroll}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      onEndReached={items.isEmpty() ? undefined : fetchMore}
      onEndReachedThreshold={0.2}
    />
  )
}

/** Memoized, because the list re-renders often while the user is scrolling. */
const CardRow = memo(({ cards }: Pick<FeedCardRow, 'cards'>) => (
  <View style={styles.row}>
    {cards.map(({ key, ...card }) => (
      <ErrorBoundary key={key}>
        <HomeRecommendCell {...card} />
      </ErrorBoundary>
    ))}
  </View>
))

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: common.color.backgroundColor },
  row: { flexDirection: 'row', paddingHorizontal: rpx(12) },
})
