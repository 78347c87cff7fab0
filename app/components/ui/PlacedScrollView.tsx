import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type ViewToken,
} from 'react-native'
import { type Place, useKeptPlace } from '@/core/framework/kept'

interface PlacedScrollViewProps extends ScrollViewProps {
  place: Place
  /** It is where it was. */
  onReturn?(): void
  ref?: Ref<ScrollView>
}

/** A browser's offsets have fractions. */
const EXACT = 1

/**
 * A scroll view that goes to its place as soon as its content reaches so far, however late that comes. Who scrolls back
 * meanwhile stays there.
 */
export function PlacedScrollView(props: PlacedScrollViewProps) {
  const { place, onReturn, ref, onScroll, onContentSizeChange, ...scrollProps } = props
  const view = useRef<ScrollView>(null)
  const isReturning = useRef(place.offset > 0)
  const reached = useRef(0)
  useImperativeHandle(ref, () => view.current as ScrollView, [])

  const goOn = (width: number, height: number) => {
    onContentSizeChange?.(width, height)
    // A browser measures what lies on a covered screen, too: it has no size there.
    if (width && isReturning.current) view.current?.scrollTo({ y: place.offset, animated: false })
  }

  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event)
    const { y } = event.nativeEvent.contentOffset
    if (isReturning.current && y >= reached.current && y < place.offset - EXACT) {
      reached.current = y
      return
    }
    place.offset = y
    if (isReturning.current) onReturn?.()
    isReturning.current = false
  }

  return (
    <ScrollView
      // With more than 16 a phone drops the last event of a fling, the one that tells of the end.
      scrollEventThrottle={16}
      // Otherwise a phone takes the first tap only to close its keyboard.
      keyboardShouldPersistTaps="handled"
      {...scrollProps}
      ref={view}
      onScroll={follow}
      onContentSizeChange={goOn}
    />
  )
}

/** What makes a `FlatList` come back to its place: its rows down to there are drawn at once. */
export function useListPlace(firstRows: number) {
  const place = useKeptPlace()
  const [isReturning, setReturning] = useState(place.offset > 0)
  const [listProps] = useState(() => ({
    renderScrollComponent: (props: ScrollViewProps) => (
      <PlacedScrollView {...props} place={place} onReturn={() => setReturning(false)} />
    ),
    onViewableItemsChanged({ viewableItems }: { viewableItems: ViewToken[] }) {
      place.lastRow = viewableItems.at(-1)?.index ?? place.lastRow
    },
  }))
  return { ...listProps, initialNumToRender: isReturning ? Math.max(firstRows, place.lastRow + 1) : firstRows }
}
