import { useRef, useState } from 'react'
import { SectionList, StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { EmptyList } from '@/components/ui/EmptyList'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { noScrollAnchorStyle } from '@/components/ui/noScrollAnchorStyle'
import { TabBar } from '@/components/ui/TabBar'
import { useBottomInsetStyle } from '@/components/ui/useBottomInsetStyle'
import { useLoadMore } from '@/components/ui/useLoadMore'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { delay } from '@/core/util/delay'
import { RefreshControl } from '@/platform/RefreshControl'
import { CollectionActivityCell } from './CollectionActivityCell'
import type { RecipeCollection } from './collectionActivityModel'

interface TabbedCollectionListProps {
  /** Rules of the contest for recipe collections, as HTML. */
  rules: string
  /** The collections of the selected tab. */
  list: PageState<RecipeCollection>
  selectedIndex: number
  /** Selects the tab with the index and loads its collections. Without an index, reloads the selected tab. */
  fetch(index?: number): unknown
}

const TABS = [{ tabLabel: '精选' }, { tabLabel: '最新' }]
const REFRESH_SPINNER_DURATION_MS = 2000

/**
 * The rules of a contest for recipe collections, followed by two tabs with collections. The tab bar sticks to the top
 * when the user scrolls.
 */
export function TabbedCollectionList(props: TabbedCollectionListProps) {
  const { rules, list, selectedIndex, fetch } = props
  const scrollView = useRef<SectionList>(null)
  /** The current scroll offset, and the offset at which the tab bar starts to stick to the top. */
  const scrollOffsets = useRef({ current: 0, tabs: 0 }).current
  const [isRefreshing, setRefreshing] = useState(false)
  const { load, loadMore } = useLoadMore(() => list.get('fetchNext')?.())
  const rows = list.get('data').toArray()
  const hasMore = list.get('hasMore')

  const refresh = async () => {
    setRefreshing(true)
    fetch()
    await delay(REFRESH_SPINNER_DURATION_MS)
    setRefreshing(false)
  }

  /** Selects a tab. If the tab bar sticks to the top, also scrolls to the start of the tab's list. */
  const selectTab = (index: number) => {
    fetch(index)
    const y = Math.min(scrollOffsets.current, scrollOffsets.tabs)
    scrollView.current?.getScrollResponder()?.scrollTo({ y, animated: false })
  }

  return (
    <SectionList
      ref={scrollView}
      style={[styles.list, noScrollAnchorStyle]}
      contentContainerStyle={useBottomInsetStyle()}
      sections={[{ data: rows }]}
      keyExtractor={(row) => String(row.get('key'))}
      renderItem={({ item }) => (
        <ErrorBoundary>
          <CollectionActivityCell data={item} />
        </ErrorBoundary>
      )}
      ItemSeparatorComponent={Separator}
      stickySectionHeadersEnabled
      renderSectionHeader={() => (
        <View style={styles.tabs}>
          <TabBar itemsData={TABS} tabWidth={180} selectedIndex={selectedIndex} onPress={selectTab} />
        </View>
      )}
      ListHeaderComponent={
        <View
          onLayout={({ nativeEvent }) => {
            scrollOffsets.tabs = nativeEvent.layout.height
          }}
        >
          <View style={styles.rules}>
            <HtmlWebView html={rules} width={common.size.width - 24} replaceTagStyle={common.webViewReplaceTagStyle} />
          </View>
          <Separator />
        </View>
      }
      ListFooterComponent={
        <View style={!rows.length && styles.empty}>
          <LoadMoreFooter hasMore={hasMore} onRetry={list.get('hasFailed') ? load : undefined} />
          {!rows.length && !hasMore && <EmptyList />}
        </View>
      }
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      onScroll={({ nativeEvent }) => {
        scrollOffsets.current = nativeEvent.contentOffset.y
      }}
      onEndReached={loadMore}
      onEndReachedThreshold={0.2}
      showsVerticalScrollIndicator={false}
    />
  )
}

const Separator = () => <View style={styles.band} />

const styles = StyleSheet.create({
  list: { flex: 1 },
  rules: { padding: 12, backgroundColor: '#fff' },
  band: { height: rpx(20), backgroundColor: common.color.backgroundColor },
  tabs: { backgroundColor: '#fff' },
  /**
   * As tall as the screen: otherwise, the page would get shorter while another tab loads, and the tab bar would jump
   * down.
   */
  empty: { height: common.size.height },
})
