import { type Ref, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  type CellRendererProps,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  View,
  type ViewToken,
} from 'react-native'
import { PreservedStateContext, type ScrollPosition, usePreservedScrollPosition } from '@/core/framework/preservedState'

interface RestoringScrollViewProps extends ScrollViewProps {
  savedPosition: ScrollPosition
  /** Called when the saved scroll position is reached, or the user has scrolled elsewhere. */
  onRestoreEnd?(): void
  ref?: Ref<ScrollView>
}

/** Tolerance when comparing scroll offsets: browsers report fractions of pixels. */
const OFFSET_TOLERANCE = 1

/**
 * A scroll view that restores its saved scroll position when it's mounted again. Its content may still be loading then,
 * so it scrolls each time the content grows, until it reaches the position or the user scrolls back.
 */
export function RestoringScrollView(props: RestoringScrollViewProps) {
  const { savedPosition, onRestoreEnd, ref, onScroll, onContentSizeChange, ...scrollProps } = props
  const view = useRef<ScrollView>(null)
  const isRestoring = useRef(savedPosition.offset > 0)
  const reachedOffset = useRef(0)
  useImperativeHandle(ref, () => view.current as ScrollView, [])

  // Keep the position only if `LazyNavContainer` unmounts the view. `ListView` also unmounts it while a new search is
  // loading, for example, and the new results have to start at the top.
  const kept = useContext(PreservedStateContext)
  useEffect(
    () => () => {
      if (kept?.isShown !== false) savedPosition.offset = 0
    },
    [kept, savedPosition],
  )

  const handleContentSizeChange = (width: number, height: number) => {
    onContentSizeChange?.(width, height)
    // Ignore events with a width of 0: browsers send them while the screen is hidden.
    if (width && isRestoring.current) view.current?.scrollTo({ y: savedPosition.offset, animated: false })
  }

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event)
    const { y } = event.nativeEvent.contentOffset
    if (isRestoring.current && y >= reachedOffset.current && y < savedPosition.offset - OFFSET_TOLERANCE) {
      reachedOffset.current = y
      return
    }
    savedPosition.offset = y
    if (isRestoring.current) onRestoreEnd?.()
    isRestoring.current = false
  }

  return (
    <ScrollView
      // With a higher value, Android drops the last scroll event of a fling, which has the final position.
      scrollEventThrottle={16}
      // By default, the first tap while the keyboard is open only closes the keyboard.
      keyboardShouldPersistTaps="handled"
      {...scrollProps}
      ref={view}
      onScroll={handleScroll}
      onContentSizeChange={handleContentSizeChange}
    />
  )
}

/** Number of rows above the visible ones that are rendered while a list restores its position. */
const EXTRA_ROWS_ABOVE = 10
/**
 * After the list has restored its position, `FlatList` unmounts the rows far above within this time, in ms. Until then,
 * they stay empty.
 */
const UNMOUNT_TIME_MS = 500

/**
 * Returns props for a `FlatList` that restore its scroll position when it's mounted again. The first render then
 * includes all rows down to that position. Rows far above it are only empty views of the same height: rendering
 * hundreds of posts at once would freeze the app.
 */
export function useScrollRestoration(initialRowCount: number, columnCount = 1) {
  const savedPosition = usePreservedScrollPosition()
  const [isRestoring, setRestoring] = useState(savedPosition.offset > 0)
  const [needsEmptyRows, setNeedsEmptyRows] = useState(isRestoring)
  const hasEmptyRows = useRef(needsEmptyRows)
  hasEmptyRows.current = needsEmptyRows
  const [listProps] = useState(() => {
    const firstFullRow = savedPosition.firstRow - EXTRA_ROWS_ABOVE
    return {
      renderScrollComponent: (props: ScrollViewProps) => (
        <RestoringScrollView
          {...props}
          savedPosition={savedPosition}
          onRestoreEnd={() => {
            setRestoring(false)
            setTimeout(() => setNeedsEmptyRows(false), UNMOUNT_TIME_MS)
          }}
        />
      ),
      onViewableItemsChanged({ viewableItems }: { viewableItems: ViewToken[] }) {
        // There are no visible rows if the screen is hidden, or if the user has scrolled up to the header.
        if (!viewableItems.length) return
        const getRow = (item?: ViewToken) => Math.floor((item?.index ?? 0) / columnCount)
        savedPosition.firstRow = getRow(viewableItems[0])
        savedPosition.lastRow = getRow(viewableItems.at(-1))
      },
      CellRendererComponent({
        cellKey,
        index,
        item: _,
        style,
        onLayout,
        children,
        ...props
      }: CellRendererProps<unknown>) {
        const height = savedPosition.rowHeights.get(cellKey)
        const isEmpty = hasEmptyRows.current && height && index >= initialRowCount && index < firstFullRow
        const handleLayout = (event: LayoutChangeEvent) => {
          const { layout } = event.nativeEvent
          if (layout.width) savedPosition.rowHeights.set(cellKey, layout.height)
          onLayout?.(event)
        }
        return (
          <View {...props} style={isEmpty ? [style, { height }] : style} onLayout={handleLayout}>
            {!isEmpty && children}
          </View>
        )
      },
    }
  })
  return {
    ...listProps,
    initialNumToRender: isRestoring ? Math.max(initialRowCount, savedPosition.lastRow + 1) : initialRowCount,
  }
}
