import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { View } from 'react-native'
import { usePreservedRef } from '@/core/framework/preservedState'
import { common } from '@/core/style/common'
import { type ListRow, ListView, type ListViewHandle, type ListViewProps } from './ListView'
import { noScrollAnchorStyle } from './noScrollAnchorStyle'

type OmittedPropName = 'stickyElement' | 'renderHeader' | 'renderEmpty' | 'onLayout' | 'onScroll' | 'ref'

interface TabbedListProps<Row extends ListRow, Action, CellProps>
  extends Omit<ListViewProps<Row, Action, CellProps>, OmittedPropName> {
  /** Content above the tabs. It scrolls away, whereas the tabs stick to the top. */
  header: ReactNode
  /**
   * Renders the tab bar. `isStuck` is true while the bar sticks to the top. `scrollToTabs` scrolls the list to the
   * position where the bar sticks.
   */
  renderTabs(isStuck: boolean, scrollToTabs: () => void): ReactElement
  selectedIndex: number
  /** Rendered below the tabs if there are no rows. */
  renderEmpty?: () => ReactNode
}

export function TabbedList<Row extends ListRow, Action = undefined, CellProps = object>({
  header,
  renderTabs,
  selectedIndex,
  renderEmpty,
  renderFooter,
  ...props
}: TabbedListProps<Row, Action, CellProps>) {
  const list = useRef<ListViewHandle>(null)
  const scrollState = usePreservedRef('TabbedList', () => ({ offset: 0, headerHeight: 0, selectedIndex }))
  const [height, setHeight] = useState(common.size.height)
  const [headerHeight, setHeaderHeight] = useState(scrollState.headerHeight)
  const [isStuck, setStuck] = useState(scrollState.offset > 0 && scrollState.offset >= scrollState.headerHeight)

  useEffect(() => {
    if (selectedIndex === scrollState.selectedIndex) return
    scrollState.selectedIndex = selectedIndex
    // Show the new tab from its first row, even if the user has scrolled down in the previous one.
    if (scrollState.offset > scrollState.headerHeight)
      list.current?.scrollTo({ y: scrollState.headerHeight, animated: false })
  }, [selectedIndex, scrollState])

  const scrollToTabs = () => list.current?.scrollTo({ y: scrollState.headerHeight, animated: !isStuck })

  const measureHeader = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    if (!width) return
    const growth = scrollState.headerHeight && height - scrollState.headerHeight
    const isReadingRows = scrollState.offset > 0 && scrollState.offset >= scrollState.headerHeight
    // When the header grows, scroll by the same height, so that the visible rows don't move.
    if (growth && isReadingRows) list.current?.scrollTo({ y: scrollState.offset + growth, animated: false })
    scrollState.headerHeight = height
    setHeaderHeight(height)
  }

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollState.offset = nativeEvent.contentOffset.y
    setStuck(scrollState.offset > 0 && scrollState.offset >= scrollState.headerHeight)
  }

  return (
    <ListView
      {...(props as ListViewProps<Row, Action, CellProps>)}
      ref={list}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height || height)}
      // High enough to scroll the tabs to the top even if there are no rows, but not higher: otherwise the user could
      // scroll past the element of `renderEmpty`.
      contentContainerStyle={[{ minHeight: height + headerHeight }, noScrollAnchorStyle, props.contentContainerStyle]}
      renderHeader={() => <View onLayout={measureHeader}>{header}</View>}
      stickyElement={renderTabs(isStuck, scrollToTabs)}
      renderFooter={() => (
        <>
          {props.itemsData.isEmpty() && !props.hasMore && renderEmpty?.()}
          {renderFooter?.()}
        </>
      )}
      onScroll={handleScroll}
    />
  )
}
