import type { ReactNode } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import { Boundary } from '@/core/errors/Boundary'
import type { ListRow } from './ListView'
import { ScrollPage } from './ScrollPage'
import { useLoadMore } from './useLoadMore'

interface WaterfallListProps<Item extends ListRow> {
  data: readonly Item[]
  column?: number
  /** The columns share it equally. */
  width: number
  heightForItem(item: Item, index: number): number
  renderItem(row: { item: Item; index: number }): ReactNode
  /** Loads the next page. */
  onEndReached?(): unknown
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** So close to its end the list asks for more. */
const END = 20

/** Puts each item into the column that is the shortest so far, the leftmost of several. */
export function getLayouts(heights: number[], columnWidth: number, columns: number) {
  const filled = Array<number>(columns).fill(0)
  const layouts = heights.map((height) => {
    const top = Math.min(...filled)
    const column = filled.indexOf(top)
    filled[column] += height
    return { left: column * columnWidth, top, width: columnWidth, height }
  })
  return { layouts, height: Math.max(...filled) }
}

/** Items of different heights in columns without gaps. It draws all of them at once. */
export function WaterfallList<Item extends ListRow>(props: WaterfallListProps<Item>) {
  const { data, column = 2, width, heightForItem, renderItem, onEndReached, style, contentContainerStyle } = props
  const { loadMore } = useLoadMore(() => onEndReached?.())
  const { layouts, height } = getLayouts(data.map(heightForItem), width / column, column)

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent
    if (layoutMeasurement.height + contentOffset.y > contentSize.height - END) loadMore()
  }
  return (
    <ScrollPage
      showsVerticalScrollIndicator={false}
      onScroll={onEndReached && scroll}
      style={style}
      contentContainerStyle={contentContainerStyle}
    >
      <View style={{ height }}>
        {data.map((item, index) => (
          <View key={item.get('key')} style={[{ position: 'absolute' }, layouts[index]]}>
            <Boundary>{() => renderItem({ item, index })}</Boundary>
          </View>
        ))}
      </View>
    </ScrollPage>
  )
}
