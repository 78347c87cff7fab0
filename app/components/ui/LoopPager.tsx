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
import { useIsInFront } from '@/core/navigation/useIsInFront'
import { common } from '@/core/style/common'
import { nativeDriver } from '@/platform/nativeDriver'

/** A page is as wide as the screen. */
export const PAGE_WIDTH = common.size.width
const REST_TIME = 5000

interface LoopPagerProps {
  count: number
  renderPage(index: number): ReactNode
  /** Follows the pager: page `index` rests at `(index + 1) * PAGE_WIDTH`. */
  offset: Animated.Value
  style?: StyleProp<ViewStyle>
}

/** Pages that are swiped in a circle, and go on by themselves while somebody sees them. */
export function LoopPager({ count, renderPage, offset, style }: LoopPagerProps) {
  const pager = useRef<ScrollView>(null)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const position = useRef(PAGE_WIDTH)
  const isCircle = count > 1
  const goesOn = useIsInFront() && isCircle
  // A copy of the last page lies before the first one, and a copy of the first one after the last.
  const pages = Array.from({ length: isCircle ? count + 2 : count }, (_, i) => (i + count - 1) % count)

  const show = (i: number, animated: boolean) => pager.current?.scrollTo({ x: i * PAGE_WIDTH, animated })

  const waitForNext = () => {
    clearTimeout(rest.current)
    if (!goesOn) return
    rest.current = setTimeout(() => {
      // A browser reports the end of a scroll when the screen may have closed already.
      if (!pager.current) return
      show(Math.round(position.current / PAGE_WIDTH) + 1, true)
      waitForNext()
    }, REST_TIME)
  }

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    position.current = nativeEvent.contentOffset.x
    // A copy that is in full view gives way to its page.
    if (position.current < 1) show(count, false)
    else if (position.current > (count + 1) * PAGE_WIDTH - 1) show(1, false)
    waitForNext()
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: begins again only with other pages
  useLayoutEffect(() => {
    // A browser doesn't know `contentOffset`.
    if (isCircle) show(1, false)
  }, [count])

  // biome-ignore lint/correctness/useExhaustiveDependencies: rests anew when the screen returns
  useEffect(() => {
    waitForNext()
    return () => clearTimeout(rest.current)
  }, [goesOn])

  return (
    <Animated.ScrollView
      ref={pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEnabled={isCircle}
      contentOffset={{ x: isCircle ? PAGE_WIDTH : 0, y: 0 }}
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
        useNativeDriver: nativeDriver,
        listener: follow,
      })}
      onMomentumScrollEnd={follow}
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
