import { type ComponentType, type ReactElement, type ReactNode, type Ref, useState } from 'react'
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { delay } from '@/core/util/delay'
import { RefreshControl } from '@/platform/RefreshControl'
import { LIST_WINDOW_SIZE } from './ListView'
import { LoadMoreFooter } from './LoadMoreFooter'
import { useScrollRestoration } from './RestoringScrollView'
import { useBottomInsetStyle } from './useBottomInsetStyle'
import { useLoadMore } from './useLoadMore'
import { useLoadUntilScreenFull } from './useLoadUntilScreenFull'

type ForwardedListProps<Item> = Pick<
  FlatListProps<Item>,
  | 'renderItem'
  | 'keyExtractor'
  | 'extraData'
  | 'numColumns'
  | 'contentContainerStyle'
  | 'style'
  | 'bounces'
  | 'onScroll'
  | 'scrollEventThrottle'
>

interface LongListProps<Item> extends ForwardedListProps<Item> {
  data: {
    data: readonly Item[]
    hasMore?: boolean
    /** Whether the last request failed. If so, the list shows a retry button. */
    hasFailed?: boolean
  }
  listRef?: Ref<FlatList<Item>>
  renderHeader?: () => ReactElement
  /** Rendered between the last row and the loading spinner. */
  renderFooter?: () => ReactNode
  renderSeparator?: ComponentType
  renderEmpty?: () => ReactElement
  emptyHidden?: boolean
  onTop?: () => unknown
  /** Loads the next page. */
  onBottom?: () => unknown
}

const INITIAL_ROW_COUNT = 10
const MIN_SPINNER_MS = 1000
const MAX_SPINNER_MS = 10000

/** A list like `ListView`, but for rows in a plain array instead of an immutable `List`. */
export function LongList<Item>({
  data: { data, hasMore, hasFailed },
  listRef,
  renderHeader,
  renderFooter,
  renderItem,
  renderSeparator,
  renderEmpty = () => <Text style={styles.empty}>暂无内容</Text>,
  emptyHidden,
  onTop,
  onBottom,
  ...listProps
}: LongListProps<Item>) {
  const [isRefreshing, setRefreshing] = useState(false)
  const { loadMore, load } = useLoadMore(() => (hasMore ? onBottom?.() : undefined))
  const restorationProps = useScrollRestoration(INITIAL_ROW_COUNT, listProps.numColumns)
  const endRef = useLoadUntilScreenFull(hasMore && !hasFailed && data.length > 0 && data, load)

  const refresh = async () => {
    setRefreshing(true)
    const refreshed = Promise.resolve(onTop?.()).catch(() => {})
    await Promise.all([delay(MIN_SPINNER_MS), Promise.race([refreshed, delay(MAX_SPINNER_MS)])])
    setRefreshing(false)
  }

  return (
    <FlatList
      {...listProps}
      {...restorationProps}
      contentContainerStyle={useBottomInsetStyle(listProps.contentContainerStyle)}
      ref={listRef}
      data={data}
      renderItem={(row) => <ErrorBoundary>{() => renderItem?.(row)}</ErrorBoundary>}
      windowSize={LIST_WINDOW_SIZE}
      showsVerticalScrollIndicator={false}
      ItemSeparatorComponent={renderSeparator}
      ListHeaderComponent={renderHeader?.()}
      ListFooterComponent={
        <>
          {renderFooter?.()}
          <View ref={endRef}>
            <LoadMoreFooter hasMore={hasMore} onRetry={hasFailed ? load : undefined} />
          </View>
        </>
      }
      ListEmptyComponent={hasMore || emptyHidden ? null : renderEmpty()}
      refreshControl={onTop && <RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      onEndReached={onBottom && loadMore}
      onEndReachedThreshold={0.1}
    />
  )
}

const styles = StyleSheet.create({
  empty: { marginVertical: rpx(30), textAlign: 'center', fontSize: rpx(26), color: '#999' },
})
