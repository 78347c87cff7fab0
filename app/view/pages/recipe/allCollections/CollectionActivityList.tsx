import { useRef, useState } from 'react'
import { SectionList, StyleSheet, View } from 'react-native'
import { HtmlWebView } from '@/components/content/HtmlWebView'
import { EmptyList } from '@/components/ui/EmptyList'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { TabBar } from '@/components/ui/TabBar'
import { unanchored } from '@/components/ui/unanchored'
import { useEndSpace } from '@/components/ui/useEndSpace'
import { useLoadMore } from '@/components/ui/useLoadMore'
import { Boundary } from '@/core/errors/Boundary'
import type { PageState } from '@/core/list/PageHelper'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { delay } from '@/core/util/delay'
import { RefreshControl } from '@/platform/RefreshControl'
import { CollectionActivityCell } from './CollectionActivityCell'
import type { ActivityCollection } from './collectionActivityModel'

interface CollectionActivityListProps {
  /** HTML */
  rules: string
  /** The collections of the selected tab. */
  list: PageState<ActivityCollection>
  selectedIndex: number
  /** Selects a tab and loads it, or loads the selected one again. */
  fetch(index?: number): unknown
}

const TABS = [{ tabLabel: '精选' }, { tabLabel: '最新' }]
const REFRESH_TIME = 2000

/** The activity's rules, and below them its collections with tabs that stay at the top. */
export function CollectionActivityList(props: CollectionActivityListProps) {
  const { rules, list, selectedIndex, fetch } = props
  const scrollView = useRef<SectionList>(null)
  /** How far the list is scrolled, and where the tabs begin to stick. */
  const places = useRef({ current: 0, tabs: 0 }).current
  const [isRefreshing, setRefreshing] = useState(false)
  const { load, loadMore } = useLoadMore(() => list.get('fetchNext')?.())
  const rows = list.get('data').toArray()
  const hasMore = list.get('hasMore')

  const refresh = async () => {
    setRefreshing(true)
    fetch()
    await delay(REFRESH_TIME)
    setRefreshing(false)
  }

  /** Another tab's list is shown from its start. */
  const select = (index: number) => {
    fetch(index)
    const y = Math.min(places.current, places.tabs)
    scrollView.current?.getScrollResponder()?.scrollTo({ y, animated: false })
  }

  return (
    <SectionList
      ref={scrollView}
      style={[styles.list, unanchored]}
      contentContainerStyle={useEndSpace()}
      sections={[{ data: rows }]}
      keyExtractor={(row) => String(row.get('key'))}
      renderItem={({ item }) => (
        <Boundary>
          <CollectionActivityCell data={item} />
        </Boundary>
      )}
      ItemSeparatorComponent={Band}
      stickySectionHeadersEnabled
      renderSectionHeader={() => (
        <View style={styles.tabs}>
          <TabBar itemsData={TABS} tabWidth={180} selectedIndex={selectedIndex} onPress={select} />
        </View>
      )}
      ListHeaderComponent={
        <View
          onLayout={({ nativeEvent }) => {
            places.tabs = nativeEvent.layout.height
          }}
        >
          <View style={styles.rules}>
            <HtmlWebView html={rules} width={common.size.width - 24} replaceTagStyle={common.webViewReplaceTagStyle} />
          </View>
          <Band />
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
        places.current = nativeEvent.contentOffset.y
      }}
      onEndReached={loadMore}
      onEndReachedThreshold={0.2}
      showsVerticalScrollIndicator={false}
    />
  )
}

const Band = () => <View style={styles.band} />

const styles = StyleSheet.create({
  list: { flex: 1 },
  rules: { padding: 12, backgroundColor: '#fff' },
  band: { height: rpx(20), backgroundColor: common.color.backgroundColor },
  tabs: { backgroundColor: '#fff' },
  /** As tall as the screen, so that the tabs stay where they are while another list loads. */
  empty: { height: common.size.height },
})
