import { type ComponentType, type ReactElement, type ReactNode, type Ref, useState } from 'react'
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native'
import { Boundary } from '@/core/errors/Boundary'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { delay } from '@/core/util/delay'
import { RefreshControl } from '@/platform/RefreshControl'
import { ROWS_WINDOW } from './ListView'
import { LoadMoreFooter } from './LoadMoreFooter'
import { useListPlace } from './PlacedScrollView'
import { useEndSpace } from './useEndSpace'
import { useLoadMore } from './useLoadMore'
import { useVisibleEnd } from './useVisibleEnd'

type ListProps<Item> = Pick<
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

interface LongListProps<Item> extends ListProps<Item> {
  data: {
    data: readonly Item[]
    hasMore?: boolean
    /** The last load was refused or never answered: the user can try again. */
    hasFailed?: boolean
  }
  listRef?: Ref<FlatList<Item>>
  renderHeader?: () => ReactElement
  /** What stands above the spinner. */
  renderFooter?: () => ReactNode
  renderSeparator?: ComponentType
  renderEmpty?: () => ReactElement
  emptyHidden?: boolean
  onTop?: () => unknown
  /** Loads the next page. */
  onBottom?: () => unknown
}

const FIRST_ROWS = 10
const SHORTEST_REFRESH = 1000
const LONGEST_REFRESH = 10000

/** A list whose rows lie in an array. */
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
  const place = useListPlace(FIRST_ROWS)
  const end = useVisibleEnd(hasMore && !hasFailed && data.length > 0 && data, load)

  const refresh = async () => {
    setRefreshing(true)
    const refreshed = Promise.resolve(onTop?.()).catch(() => {})
    await Promise.all([delay(SHORTEST_REFRESH), Promise.race([refreshed, delay(LONGEST_REFRESH)])])
    setRefreshing(false)
  }

  return (
    <FlatList
      {...listProps}
      {...place}
      contentContainerStyle={useEndSpace(listProps.contentContainerStyle)}
      ref={listRef}
      data={data}
      renderItem={(row) => <Boundary>{() => renderItem?.(row)}</Boundary>}
      windowSize={ROWS_WINDOW}
      showsVerticalScrollIndicator={false}
      ItemSeparatorComponent={renderSeparator}
      ListHeaderComponent={renderHeader?.()}
      ListFooterComponent={
        <>
          {renderFooter?.()}
          <View ref={end}>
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
