import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { View } from 'react-native'
import { useKept } from '@/core/framework/kept'
import { common } from '@/core/style/common'
import { type ListRow, ListView, type ListViewHandle, type ListViewProps } from './ListView'
import { unanchored } from './unanchored'

type OwnSettings = 'pinned' | 'renderHeader' | 'renderEmpty' | 'onLayout' | 'onScroll' | 'ref'

interface TabbedListProps<Row extends ListRow, Action, CellProps>
  extends Omit<ListViewProps<Row, Action, CellProps>, OwnSettings> {
  /** What scrolls away above the tabs. */
  header: ReactNode
  /** The bar of tabs. `isStuck` tells that the rows scroll under it; `showTabs` takes it to the top. */
  renderTabs(isStuck: boolean, showTabs: () => void): ReactElement
  /** The tab whose rows are shown. */
  selectedIndex: number
  /** What stands below the tabs when there are no rows. */
  renderEmpty?: () => ReactNode
}

/** One long list under a header and tabs, which stay at the top while the rows of the selected tab scroll. */
export function TabbedList<Row extends ListRow, Action = undefined, CellProps = object>({
  header,
  renderTabs,
  selectedIndex,
  renderEmpty,
  renderFooter,
  ...props
}: TabbedListProps<Row, Action, CellProps>) {
  const list = useRef<ListViewHandle>(null)
  const place = useKept('TabbedList', () => ({ offset: 0, headerHeight: 0, selectedIndex }))
  const [height, setHeight] = useState(common.size.height)
  const [headerHeight, setHeaderHeight] = useState(place.headerHeight)
  const [isStuck, setStuck] = useState(place.offset > 0 && place.offset >= place.headerHeight)

  useEffect(() => {
    if (selectedIndex === place.selectedIndex) return
    place.selectedIndex = selectedIndex
    // The rows of another tab begin right below the tabs.
    if (place.offset > place.headerHeight) list.current?.scrollTo({ y: place.headerHeight, animated: false })
  }, [selectedIndex, place])

  const showTabs = () => list.current?.scrollTo({ y: place.headerHeight, animated: !isStuck })

  const measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    if (!width) return
    const growth = place.headerHeight && height - place.headerHeight
    const isReadingRows = place.offset > 0 && place.offset >= place.headerHeight
    // The rows stay where they are when what stands above them grows.
    if (growth && isReadingRows) list.current?.scrollTo({ y: place.offset + growth, animated: false })
    place.headerHeight = height
    setHeaderHeight(height)
  }

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    place.offset = nativeEvent.contentOffset.y
    setStuck(place.offset > 0 && place.offset >= place.headerHeight)
  }

  return (
    <ListView
      {...(props as ListViewProps<Row, Action, CellProps>)}
      ref={list}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height || height)}
      // Just as tall as lets the tabs reach the top: what stands below them without rows stays in sight.
      contentContainerStyle={[{ minHeight: height + headerHeight }, unanchored, props.contentContainerStyle]}
      renderHeader={() => <View onLayout={measureHeader}>{header}</View>}
      pinned={renderTabs(isStuck, showTabs)}
      renderFooter={() => (
        <>
          {props.itemsData.isEmpty() && !props.hasMore && renderEmpty?.()}
          {renderFooter?.()}
        </>
      )}
      onScroll={follow}
    />
  )
}
