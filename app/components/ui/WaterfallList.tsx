import type { ReactNode } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import type { ListRow } from './ListView'
import { PageScrollView } from './PageScrollView'
import { useLoadMore } from './useLoadMore'

interface WaterfallListProps<Item extends ListRow> {
  data: readonly Item[]
  column?: number
  /** Total width of all columns, which are equally wide. */
  width: number
  heightForItem(item: Item, index: number): number
  renderItem(row: { item: Item; index: number }): ReactNode
  /** Loads the next page. Called when the user scrolls near the end. */
  onEndReached?(): unknown
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

const LOAD_MORE_DISTANCE = 20

/**
 * Returns the position of each item, and the total height. Each item goes to the column that is the shortest so far.
 */
export function getLayouts(heights: number[], columnWidth: number, columns: number) {
  const columnHeights = Array<number>(columns).fill(0)
  const layouts = heights.map((height) => {
    const top = Math.min(...columnHeights)
    const column = columnHeights.indexOf(top)
    columnHeights[column] += height
    return { left: column * columnWidth, top, width: columnWidth, height }
  })
  return { layouts, height: Math.max(...columnHeights) }
}

/** Shows items of different heights in columns without gaps (masonry layout). All items are mounted at once. */
export function WaterfallList<Item extends ListRow>(props: WaterfallListProps<Item>) {
  const { data, column = 2, width, heightForItem, renderItem, onEndReached, style, contentContainerStyle } = props
  const { loadMore } = useLoadMore(() => onEndReached?.())
  const { layouts, height } = getLayouts(data.map(heightForItem), width / column, column)

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent
    if (layoutMeasurement.height + contentOffset.y > contentSize.height - LOAD_MORE_DISTANCE) loadMore()
  }
  return (
    <PageScrollView
      showsVerticalScrollIndicator={false}
      onScroll={onEndReached && scroll}
      style={style}
      contentContainerStyle={contentContainerStyle}
    >
      <View style={{ height }}>
        {data.map((item, index) => (
          <View key={item.get('key')} style={[{ position: 'absolute' }, layouts[index]]}>
            <ErrorBoundary>{() => renderItem({ item, index })}</ErrorBoundary>
          </View>
        ))}
      </View>
    </PageScrollView>
  )
}
