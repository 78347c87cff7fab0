import type { List } from 'immutable'
import { type ReactNode, useMemo, useRef, useState } from 'react'
import { SectionList, StyleSheet, View } from 'react-native'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import { RefreshControl } from '@/platform/RefreshControl'
import { FeedTabs } from './FeedTabs'
import { type FeedRow, toFeedRows } from './feedRows'
import { HomeRecommendCell } from './HomeRecommendCell'
import type { FeedItem, FeedTab } from './homeTypes'
import type { CourseList } from './recommendCourseModel'

interface HomeFeedProps {
  tabs: List<Immutable<FeedTab>>
  selectedIndex: number
  /** The rows of the selected tab. */
  recipes: PageState<FeedItem>
  hasFailed: boolean
  /** They are dealt among the cards. */
  courses: CourseList
  /** Selects a tab and loads it again. */
  fetch(index: number): void
  fetchMore(): void
  /** What stands above the feed. */
  children: ReactNode
}

const REFRESH_TIME = 2000

/** The home page's endless list. Its tabs stay at the top while the feed scrolls under them. */
export function HomeFeed(props: HomeFeedProps) {
  const { tabs, selectedIndex, recipes, hasFailed, courses, fetch, fetchMore, children } = props
  const list = useRef<SectionList<FeedRow>>(null)
  const headerHeight = useRef(Number.POSITIVE_INFINITY)
  const [isStuck, setStuck] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)
  const items = recipes.get('data')
  const sections = useMemo(() => [{ data: toFeedRows(selectedIndex, items, courses) }], [selectedIndex, items, courses])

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
    list.current?.getScrollResponder()?.scrollTo({ y: headerHeight.current, animated: !isStuck })
  }

  const footer = (
    <LoadMoreFooter hasMore={recipes.get('hasMore')} endHidden={false} onRetry={hasFailed ? fetchMore : undefined} />
  )

  return (
    <SectionList
      ref={list}
      style={styles.list}
      sections={sections}
      keyExtractor={(row) => row.key}
      renderItem={({ item }) => <Row cards={item.cards} />}
      initialNumToRender={3}
      removeClippedSubviews
      showsVerticalScrollIndicator={false}
      stickySectionHeadersEnabled
      renderSectionHeader={() => (
        <FeedTabs tabs={tabs} selectedIndex={selectedIndex} isStuck={isStuck} onSelect={select} />
      )}
      ListHeaderComponent={
        <View
          onLayout={({ nativeEvent }) => {
            headerHeight.current = nativeEvent.layout.height
          }}
        >
          {children}
        </View>
      }
      ListFooterComponent={items.isEmpty() ? <View style={styles.empty}>{footer}</View> : footer}
      onScroll={({ nativeEvent }) => setStuck(nativeEvent.contentOffset.y >= headerHeight.current)}
      scrollEventThrottle={50}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      onEndReached={fetchMore}
      onEndReachedThreshold={0.2}
    />
  )
}

const Row = ({ cards }: Pick<FeedRow, 'cards'>) => (
  <View style={styles.row}>
    {cards.map(({ key, ...card }) => (
      <HomeRecommendCell key={key} {...card} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: common.color.backgroundColor },
  row: { flexDirection: 'row', paddingHorizontal: rpx(12), backgroundColor: common.color.backgroundColor },
  /** As tall as the screen, so that the tabs can still reach the top. */
  empty: { height: common.size.height },
})
