import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { common } from '@/core/style/common'
import { supportsNativeDriver } from '@/platform/nativeDriver'

export const PAGE_WIDTH = common.size.width
const AUTOPLAY_INTERVAL_MS = 5000

interface CarouselProps {
  count: number
  renderPage(index: number): ReactNode
  /** The carousel sets this to its scroll offset. It's `(index + 1) * PAGE_WIDTH` when page `index` is in view. */
  offset: Animated.Value
  style?: StyleProp<ViewStyle>
}

/** An endless carousel of full-width pages. It advances automatically while its screen is focused. */
export function Carousel({ count, renderPage, offset, style }: CarouselProps) {
  const pager = useRef<ScrollView>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const position = useRef(PAGE_WIDTH)
  const isLooping = count > 1
  const isAutoplaying = useIsScreenFocused() && isLooping
  // To scroll endlessly, render a copy of the last page before the first one, and a copy of the first after the last.
  const pages = Array.from({ length: isLooping ? count + 2 : count }, (_, i) => (i + count - 1) % count)

  const scrollToPage = (i: number, animated: boolean) => pager.current?.scrollTo({ x: i * PAGE_WIDTH, animated })

  const scheduleNextPage = () => {
    clearTimeout(timer.current)
    if (!isAutoplaying) return
    timer.current = setTimeout(() => {
      // In browsers, a late scroll event can start this timer after the component has unmounted.
      if (!pager.current) return
      scrollToPage(Math.round(position.current / PAGE_WIDTH) + 1, true)
      scheduleNextPage()
    }, AUTOPLAY_INTERVAL_MS)
  }

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    position.current = nativeEvent.contentOffset.x
    // When a copy of the first or last page is fully in view, jump to the original page.
    if (position.current < 1) scrollToPage(count, false)
    else if (position.current > (count + 1) * PAGE_WIDTH - 1) scrollToPage(1, false)
    scheduleNextPage()
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: restarts only if the count changes
  useLayoutEffect(() => {
    // Start at page 1, as page 0 is a copy of the last page. On phones, the `contentOffset` prop below does this, but
    // browsers ignore that prop.
    if (isLooping) scrollToPage(1, false)
  }, [count])

  // biome-ignore lint/correctness/useExhaustiveDependencies: restarts only on focus and blur
  useEffect(() => {
    scheduleNextPage()
    return () => clearTimeout(timer.current)
  }, [isAutoplaying])

  return (
    <Animated.ScrollView
      ref={pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEnabled={isLooping}
      contentOffset={{ x: isLooping ? PAGE_WIDTH : 0, y: 0 }}
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver: supportsNativeDriver,
        listener: handleScroll,
      })}
      onMomentumScrollEnd={handleScroll}
      style={style}
    >
      {pages.map((index, i) => (
        <View key={i} style={{ width: PAGE_WIDTH }}>
          {renderPage(index)}
        </View>
      ))}
    </Animated.ScrollView>
  )
}
