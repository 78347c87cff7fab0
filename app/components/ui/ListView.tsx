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
import { Boundary } from '@/core/errors/Boundary'
import { delay } from '@/core/util/delay'
import type { Rec } from '@/core/util/immutable'
import { RefreshControl } from '@/platform/RefreshControl'
import { EmptyList } from './EmptyList'
import { Loading } from './Loading'
import { LoadMoreFooter } from './LoadMoreFooter'
import { useListPlace } from './PlacedScrollView'
import { ScrollTopButton } from './ScrollTopButton'
import { useEndSpace } from './useEndSpace'
import { useLoadMore } from './useLoadMore'
import { useVisibleEnd } from './useVisibleEnd'

/** What a list needs to know of a row: the key that is unique among its rows. */
export interface ListRow {
  get(key: 'key'): string | number
}

/** What every cell gets, beside the fields of the list's `cellProps`. */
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

type OwnSettings =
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
  extends Omit<FlatListProps<ListRow>, OwnSettings> {
  itemsData: List<Row>
  /** More rows can be loaded. */
  hasMore?: boolean
  /** The last load was refused or never answered: the user can try again. */
  hasFailed?: boolean
  /**
   * Draws one row. It draws again only when its record, its index, `action` or a member of `cellProps`
   * changes, so hand over functions that stay the same.
   */
  cell: ComponentType<ListCellProps<Row, Action> & CellProps>
  cellProps?: CellProps
  action?: Action
  /** Refreshes the list. The spinner turns until the promise settles, or for a second without one. */
  onTop?: () => unknown
  /** Loads the next page. */
  onBottom?: () => unknown
  renderHeader?: () => ReactElement | null
  /** Stands above the rows, and stays at the top once it gets there. Needs `renderHeader`. */
  pinned?: ReactElement
  /** What stands above the load-more footer. */
  renderFooter?: () => ReactNode
  renderEmpty?: () => ReactElement | null
  renderSeparator?: ComponentType
  buttonMoreHidden?: boolean
  /** The style of the spinner's box, once there are rows. */
  buttonMoreStyle?: StyleProp<ViewStyle>
  /** False shows a picture where the list ends. */
  endHidden?: boolean
  /** False shows the back-to-top button while the list is scrolled. */
  scrollTopButtonHidden?: boolean
  scrollTopButtonStyle?: StyleProp<ViewStyle>
  /** Drawn above the list. */
  children?: ReactNode
  ref?: Ref<ListViewHandle>
}

type ListState<Row> = Rec<{
  data: List<Row>
  hasMore: boolean
  hasFailed?: boolean
  fetch?: () => unknown
  fetchNext?: () => unknown
}>

/** A row that can't be drawn is left out. */
const guard = (Cell: ComponentType<object>) =>
  memo((props: object) => (
    <Boundary>
      <Cell {...props} />
    </Boundary>
  ))

/**
 * What a `PageHelper` tells a list, with its loads: `<ListView {...listProps(recipes)} cell={…} />`. A page that loads
 * more than the rows hands over an `onTop` of its own behind it.
 */
export const listProps = <Row,>(state: ListState<Row>) => ({
  itemsData: state.get('data'),
  hasMore: state.get('hasMore'),
  hasFailed: state.get('hasFailed'),
  onTop: state.get('fetch'),
  onBottom: state.get('fetchNext'),
})

const FIRST_ROWS = 5

/** The row of `pinned`. */
const PINNED: ListRow = { get: () => 'pinned' }

/** Rows are mounted for so many screens, the visible one in their middle: as many as a hard fling needs. */
export const ROWS_WINDOW = 9
/** How long the spinner turns when nobody tells the end of a refresh. */
const REFRESH_TIME = 1000

/** The vertical list of most screens: pull-to-refresh, load-more, an empty state and an end. */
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
  pinned,
  renderFooter,
  renderEmpty = () => <EmptyList />,
  renderSeparator,
  buttonMoreHidden,
  buttonMoreStyle,
  endHidden,
  scrollTopButtonHidden = true,
  scrollTopButtonStyle,
  onScroll,
  initialNumToRender = FIRST_ROWS,
  style,
  children,
  ref,
  ...nativeProps
}: ListViewProps<Row, Action, CellProps>) {
  const list = useRef<FlatList<ListRow>>(null)
  const [isRefreshing, setRefreshing] = useState(false)
  const [isScrolled, setScrolled] = useState(false)
  const { loadMore, load } = useLoadMore(() => onBottom?.())
  const end = useVisibleEnd(hasMore && !hasFailed && !itemsData.isEmpty() && itemsData, load)
  const place = useListPlace(initialNumToRender)
  const pinnedRows = pinned ? 1 : 0
  const rows = useMemo(() => [...Array<ListRow>(pinnedRows).fill(PINNED), ...itemsData], [pinnedRows, itemsData])
  const contentStyle = useEndSpace(nativeProps.contentContainerStyle)
  const Cell = useMemo(() => guard(cell as ComponentType<object>), [cell])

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
      await (refreshed instanceof Promise ? refreshed : delay(REFRESH_TIME))
    } catch {
      // The model has told the user.
    }
    setRefreshing(false)
  }

  const scroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event)
    if (!scrollTopButtonHidden) setScrolled(event.nativeEvent.contentOffset.y > 0)
  }

  const renderHead = () => {
    if (renderHeader) return renderHeader()
    return itemsData.isEmpty() && !hasMore ? renderEmpty() : null
  }

  if (itemsData.isEmpty() && hasMore && !renderHeader) {
    return (
      <View style={[styles.container, style]}>
        {children}
        <Loading hasFailed={hasFailed} onRetry={onTop ?? load} />
      </View>
    )
  }

  return (
    <View style={[styles.container, style]}>
      {children}
      <FlatList
        windowSize={ROWS_WINDOW}
        showsVerticalScrollIndicator={false}
        {...nativeProps}
        {...place}
        contentContainerStyle={contentStyle}
        ref={list}
        data={rows}
        keyExtractor={(row) => String(row.get('key'))}
        stickyHeaderIndices={pinned && [1]}
        renderItem={({ item, index }) =>
          item === PINNED ? (
            (pinned ?? null)
          ) : (
            <Cell {...{ index: index - pinnedRows, data: item, action, ...cellProps }} />
          )
        }
        ItemSeparatorComponent={renderSeparator}
        ListHeaderComponent={renderHead()}
        ListFooterComponent={
          <>
            {renderFooter?.()}
            {onBottom && !buttonMoreHidden && (
              <View ref={end}>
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
        onScroll={scroll}
      />
      {!scrollTopButtonHidden && isScrolled && <ScrollTopButton onPress={scrollToTop} style={scrollTopButtonStyle} />}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1 },
})
