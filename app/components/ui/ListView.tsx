import type { List } from 'immutable'
import {
  type ComponentType,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react'
import {
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import { delay } from '@/core/util/delay'
import type { ImmutableRecord } from '@/core/util/immutable'
import { RefreshControl } from '@/platform/RefreshControl'
import { EmptyList } from './EmptyList'
import { LoadingOrError } from './Loading'
import { LoadMoreFooter } from './LoadMoreFooter'
import { useScrollRestoration } from './RestoringScrollView'
import { ScrollTopButton } from './ScrollTopButton'
import { useBottomInsetStyle } from './useBottomInsetStyle'
import { useLoadMore } from './useLoadMore'
import { useLoadUntilScreenFull } from './useLoadUntilScreenFull'

/** An immutable record whose `key` is unique within its list. */
export interface ListRow {
  get(key: 'key'): string | number
}

/** Props of every cell, in addition to those in the list's `cellProps`. */
export interface ListCellProps<Row = ListRow, Action = unknown> {
  index: number
  data: Row
  action: Action
}

export interface ListViewHandle {
  scrollToTop(): void
  scrollTo(position: { y: number; animated?: boolean }): void
  scrollToEnd(params?: { animated?: boolean }): void
  scrollToIndex(params: { index: number; animated?: boolean; viewOffset?: number; viewPosition?: number }): void
}

type OmittedPropName =
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'refreshing'
  | 'onRefresh'
  | 'refreshControl'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'ItemSeparatorComponent'
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'onViewableItemsChanged'
  | 'renderScrollComponent'
  | 'children'

export interface ListViewProps<Row extends ListRow, Action, CellProps>
  extends Omit<FlatListProps<ListRow>, OmittedPropName> {
  itemsData: List<Row>
  hasMore?: boolean
  /** Whether the last request failed. If so, the list shows a retry button. */
  hasFailed?: boolean
  /**
   * Renders one row. It's memoized: pass stable functions in `action` and `cellProps`, or all rows re-render with the
   * list.
   */
  cell: ComponentType<ListCellProps<Row, Action> & CellProps>
  cellProps?: CellProps
  action?: Action
  /** Called on pull-to-refresh. The spinner stays until the returned promise settles, or for 1 s without a promise. */
  onTop?: () => unknown
  /** Loads the next page. Called when the user scrolls near the end. */
  onBottom?: () => unknown
  renderHeader?: () => ReactElement | null
  /** A sticky element between the header and the rows, e.g. a tab bar. Requires `renderHeader`. */
  stickyElement?: ReactElement
  /** Rendered between the last row and the loading spinner. */
  renderFooter?: () => ReactNode
  renderEmpty?: () => ReactElement | null
  renderSeparator?: ComponentType
  /** Hides the footer with the loading spinner. */
  buttonMoreHidden?: boolean
  /** Style of the footer with the loading spinner, applied once there are rows. */
  buttonMoreStyle?: StyleProp<ViewStyle>
  /** Set to false to show an "end of list" picture when all rows are loaded. */
  endHidden?: boolean
  /** Set to false to show a back-to-top button while the list is scrolled down. */
  scrollTopButtonHidden?: boolean
  scrollTopButtonStyle?: StyleProp<ViewStyle>
  /** Rendered above the list and doesn't scroll with it. */
  children?: ReactNode
  ref?: Ref<ListViewHandle>
}

type ListState<Row> = ImmutableRecord<{
  data: List<Row>
  hasMore: boolean
  hasFailed?: boolean
  fetch?: () => unknown
  fetchNext?: () => unknown
}>

/** A cell that throws an error renders nothing, and the other cells stay visible. */
const withErrorBoundary = (Cell: ComponentType<object>) =>
  memo((props: object) => (
    <ErrorBoundary>
      <Cell {...props} />
    </ErrorBoundary>
  ))

/**
 * Returns the `ListView` props for the state of a `PageHelper`, a list that is loaded page by page:
 *
 *     <ListView {...getListProps(recipes)} cell={RecipeCell} />
 *
 * By default, pull-to-refresh reloads only the rows. To reload other data, too, pass `onTop` after these props.
 */
export const getListProps = <Row,>(state: ListState<Row>) => ({
  itemsData: state.get('data'),
  hasMore: state.get('hasMore'),
  hasFailed: state.get('hasFailed'),
  onTop: state.get('fetch'),
  onBottom: state.get('fetchNext'),
})

const INITIAL_ROW_COUNT = 5

/** A fake first row of the list. The sticky element is rendered in its place. */
const STICKY_ROW_PLACEHOLDER: ListRow = { get: () => 'pinned' }

/**
 * `windowSize` of all lists: how many screen heights of rows stay mounted. With less, a fast fling scrolls into blank
 * space.
 */
export const LIST_WINDOW_SIZE = 9
/** How long the refresh spinner is shown if `onTop` returns no promise, in ms. */
const DEFAULT_SPINNER_MS = 1000

/** The vertical list that most screens use, with pull-to-refresh, infinite scrolling and an empty state. */
export function ListView<Row extends ListRow, Action = undefined, CellProps = object>({
  itemsData,
  hasMore,
  hasFailed,
  cell,
  cellProps,
  action,
  onTop,
  onBottom,
  renderHeader,
  stickyElement,
  renderFooter,
  renderEmpty = () => <EmptyList />,
  renderSeparator,
  buttonMoreHidden,
  buttonMoreStyle,
  endHidden,
  scrollTopButtonHidden = true,
  scrollTopButtonStyle,
  onScroll,
  initialNumToRender = INITIAL_ROW_COUNT,
  style,
  children,
  ref,
  ...nativeProps
}: ListViewProps<Row, Action, CellProps>) {
  const list = useRef<FlatList<ListRow>>(null)
  const [isRefreshing, setRefreshing] = useState(false)
  const [isScrolled, setScrolled] = useState(false)
  const { loadMore, load } = useLoadMore(() => onBottom?.())
  const endRef = useLoadUntilScreenFull(hasMore && !hasFailed && !itemsData.isEmpty() && itemsData, load)
  const restorationProps = useScrollRestoration(initialNumToRender, nativeProps.numColumns)
  const stickyRowCount = stickyElement ? 1 : 0
  const rows = useMemo(
    () => [...Array<ListRow>(stickyRowCount).fill(STICKY_ROW_PLACEHOLDER), ...itemsData],
    [stickyRowCount, itemsData],
  )
  const contentStyle = useBottomInsetStyle(nativeProps.contentContainerStyle)
  const Cell = useMemo(() => withErrorBoundary(cell as ComponentType<object>), [cell])

  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0 })
  useImperativeHandle(ref, () => ({
    scrollToTop,
    scrollTo: ({ y, animated }) => list.current?.scrollToOffset({ offset: y, animated }),
    scrollToEnd: (params) => list.current?.scrollToEnd(params),
    scrollToIndex: (params) => list.current?.scrollToIndex(params),
  }))

  const refresh = async () => {
    setRefreshing(true)
    try {
      const refreshed = onTop?.()
      await (refreshed instanceof Promise ? refreshed : delay(DEFAULT_SPINNER_MS))
    } catch {
      // The model has already shown the error to the user.
    }
    setRefreshing(false)
  }

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event)
    if (!scrollTopButtonHidden) setScrolled(event.nativeEvent.contentOffset.y > 0)
  }

  const renderHeaderOrEmpty = () => {
    if (renderHeader) return renderHeader()
    return itemsData.isEmpty() && !hasMore ? renderEmpty() : null
  }

  if (itemsData.isEmpty() && hasMore && !renderHeader) {
    return (
      <View style={[styles.container, style]}>
        {children}
        <LoadingOrError hasFailed={hasFailed} onRetry={onTop ?? load} />
      </View>
    )
  }

  return (
    <View style={[styles.container, style]}>
      {children}
      <FlatList
        windowSize={LIST_WINDOW_SIZE}
        showsVerticalScrollIndicator={false}
        {...nativeProps}
        {...restorationProps}
        contentContainerStyle={contentStyle}
        ref={list}
        data={rows}
        keyExtractor={(row) => String(row.get('key'))}
        stickyHeaderIndices={stickyElement && [1]}
        renderItem={({ item, index }) =>
          item === STICKY_ROW_PLACEHOLDER ? (
            (stickyElement ?? null)
          ) : (
            <Cell {...{ index: index - stickyRowCount, data: item, action, ...cellProps }} />
          )
        }
        ItemSeparatorComponent={renderSeparator}
        ListHeaderComponent={renderHeaderOrEmpty()}
        ListFooterComponent={
          <>
            {renderFooter?.()}
            {onBottom && !buttonMoreHidden && (
              <View ref={endRef}>
                <LoadMoreFooter
                  hasMore={hasMore}
                  endHidden={endHidden}
                  style={!itemsData.isEmpty() && buttonMoreStyle}
                  onRetry={hasFailed ? load : undefined}
                />
              </View>
            )}
          </>
        }
        refreshControl={
          onTop && <RefreshControl refreshing={isRefreshing} onRefresh={refresh} inverted={nativeProps.inverted} />
        }
        onEndReached={onBottom && loadMore}
        onEndReachedThreshold={0.2}
        onScroll={handleScroll}
      />
      {!scrollTopButtonHidden && isScrolled && <ScrollTopButton onPress={scrollToTop} style={scrollTopButtonStyle} />}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1 },
})
