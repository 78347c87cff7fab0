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
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { useListPlace } from '@/components/ui/PlacedScrollView'
import { unanchored } from '@/components/ui/unanchored'
import { analyseModule } from '@/core/errors/analyseModule'
import { Boundary } from '@/core/errors/Boundary'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import { RefreshControl } from '@/platform/RefreshControl'
import type { FeedTab } from '@/view/shared/CircleFeed'
import type { CourseList } from '@/view/shared/recommendCourseModel'
import { FEED_TABS_HEIGHT, FeedTabs } from './FeedTabs'
import { type FeedRow, toFeedRows } from './feedRows'
import { HOME_CELL_HEIGHT, HomeRecommendCell } from './HomeRecommendCell'
import type { FeedItem } from './homeTypes'

interface HomeFeedProps {
  tabs: List<Immutable<FeedTab>>
  selectedIndex: number
  /** The rows of the selected tab. */
  recipes: PageState<FeedItem>
  /** They are dealt among the cards. */
  courses: CourseList
  /** Selects a tab and loads it again. */
  fetch(index: number): unknown
  /** What stands above the feed. */
  children: ReactNode
}

const FIRST_ROWS = 3
const REFRESH_TIME = 2000

/** The first row of the list: it sticks to the top, and the cards scroll under it. */
const TABS: FeedRow = { key: 'tabs', cards: [] }

/** The home page's endless list. */
export function HomeFeed(props: HomeFeedProps) {
  const { tabs, selectedIndex, recipes, courses, fetch, children } = props
  const fetchMore = recipes.get('fetchNext')
  const list = useRef<FlatList<FeedRow>>(null)
  const offset = useRef(0)
  const { renderScrollComponent } = useListPlace(FIRST_ROWS)
  const headerHeight = useRef(0)
  const [height, setHeight] = useState(common.size.height)
  const [isStuck, setStuck] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)
  const items = recipes.get('data')
  const rows = useMemo(() => [TABS, ...toFeedRows(selectedIndex, items, courses)], [selectedIndex, items, courses])

  const refresh = async () => {
    setRefreshing(true)
    fetch(selectedIndex)
    await delay(REFRESH_TIME)
    setRefreshing(false)
  }

  const select = (index: number) => {
    analyseModule.trackEventWithMap('click_index_flow_sort', { sort: tabs.get(index)?.get('title') ?? '' })
    fetch(index)
    // From deep inside another tab's feed there is no way to glide along.
    list.current?.scrollToOffset({ offset: headerHeight.current, animated: !isStuck })
  }

  const measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout
    const growth = headerHeight.current && height - headerHeight.current
    const isReadingFeed = offset.current > 0 && offset.current + common.size.height / 2 > headerHeight.current
    // The cards stay where they are when what stands above them grows.
    if (growth && isReadingFeed) list.current?.scrollToOffset({ offset: offset.current + growth, animated: false })
    headerHeight.current = height
  }

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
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
      style={[styles.list, unanchored]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      data={rows}
      keyExtractor={(row) => row.key}
      renderItem={({ item }) =>
        item === TABS ? (
          <FeedTabs tabs={tabs} selectedIndex={selectedIndex} isStuck={isStuck} onSelect={select} />
        ) : (
          <Row cards={item.cards} />
        )
      }
      // A browser doesn't tell that rows have moved, as they do when the header grows.
      getItemLayout={(_, index) => ({
        index,
        length: index === 0 ? FEED_TABS_HEIGHT : HOME_CELL_HEIGHT,
        offset: headerHeight.current + (index === 0 ? 0 : FEED_TABS_HEIGHT + (index - 1) * HOME_CELL_HEIGHT),
      })}
      initialNumToRender={FIRST_ROWS}
      renderScrollComponent={renderScrollComponent}
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={[1]}
      ListHeaderComponent={<View onLayout={measureHeader}>{children}</View>}
      // An empty feed is just as tall as lets the tabs reach the top: what stands below them stays in sight.
      ListFooterComponent={
        items.isEmpty() ? <View style={{ height: height - FEED_TABS_HEIGHT }}>{footer}</View> : footer
      }
      onScroll={follow}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      onEndReached={items.isEmpty() ? undefined : fetchMore}
      onEndReachedThreshold={0.2}
    />
  )
}

/** Scrolling draws the list again and again, but not its rows. */
const Row = memo(({ cards }: Pick<FeedRow, 'cards'>) => (
  <View style={styles.row}>
    {cards.map(({ key, ...card }) => (
      <Boundary key={key}>
        <HomeRecommendCell {...card} />
      </Boundary>
    ))}
  </View>
))

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: common.color.backgroundColor },
  row: { flexDirection: 'row', paddingHorizontal: rpx(12) },
})
