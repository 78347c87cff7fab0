import { type CSSProperties, type ReactNode, useCallback, useEffect, useRef } from 'react'
import { ActivityIndicator, Animated, StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { followMouse } from './followMouse.web'
import type { PullProps } from './RefreshControl'

/** How far down the spinner turns, and from where a release refreshes. */
const DROP = 60
const LOWEST_DROP = 90
const SETTLE_TIME = 200
const SPINNER = 40
/** The spinner waits so far outside, shadow included. */
const HIDDEN = 50
/** A finger that has moved so far has chosen its direction. */
const SLOP = 10

type Point = Pick<MouseEvent, 'clientX' | 'clientY'>

// The browser's own pull loads the whole page anew.
document.documentElement.style.overscrollBehavior = 'none'

/** Pull-to-refresh by finger and mouse. The scroll view comes as the child. */
export function RefreshControl({ refreshing, onRefresh, inverted, children }: PullProps & { children?: ReactNode }) {
  const view = useRef<HTMLDivElement>(null)
  const drop = useRef(new Animated.Value(0)).current
  /** Where the pull began: where the finger was when the list stood at its top. */
  const start = useRef<Point>(undefined)

  const settle = useCallback(
    (toValue: number) => Animated.timing(drop, { toValue, duration: SETTLE_TIME, useNativeDriver: false }).start(),
    [drop],
  )
  useEffect(() => settle(refreshing ? DROP : 0), [refreshing, settle])

  const begin = (point: Point) => {
    start.current = refreshing ? undefined : point
  }
  const move = (point: Point) => {
    if (!start.current) return
    const sideways = Math.abs(point.clientX - start.current.clientX)
    const down = (point.clientY - start.current.clientY) * (inverted ? -1 : 1)
    if (view.current?.firstElementChild?.scrollTop) start.current = point
    else if (sideways > SLOP && down < SLOP) start.current = undefined
    else if (down > SLOP) drop.setValue(Math.min(down / 2, LOWEST_DROP))
  }
  const end = () => {
    if (!start.current) return
    start.current = undefined
    drop.stopAnimation((value) => {
      settle(value < DROP ? 0 : DROP)
      if (value >= DROP) onRefresh?.()
    })
  }

  return (
    <div
      ref={view}
      style={box}
      onTouchStart={({ touches }) => begin(touches[0])}
      onTouchMove={({ touches }) => move(touches[0])}
      onTouchEnd={end}
      onTouchCancel={end}
      onMouseDown={({ nativeEvent }) => {
        begin(nativeEvent)
        followMouse(nativeEvent, move, end)
      }}
    >
      {children}
      <Animated.View
        aria-hidden={!refreshing}
        style={[
          styles.spinner,
          inverted ? { bottom: -HIDDEN } : { top: -HIDDEN },
          { transform: [{ translateY: inverted ? Animated.multiply(drop, -1) : drop }] },
        ]}
      >
        <ActivityIndicator size="small" color={colors.orangeB} animating={refreshing} hidesWhenStopped={false} />
      </Animated.View>
    </div>
  )
}

const box: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: '1 1 auto',
  minHeight: 0,
  overflow: 'hidden',
}

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    left: '50%',
    marginLeft: -SPINNER / 2,
    width: SPINNER,
    height: SPINNER,
    borderRadius: SPINNER / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
})
