import { type CSSProperties, type ReactNode, useCallback, useEffect, useRef } from 'react'
import { ActivityIndicator, Animated, StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import type { PullToRefreshProps } from './RefreshControl'
import { trackMouseDrag } from './trackMouseDrag.web'

/**
 * How far the spinner moves into the list while refreshing, in pixels. If the user has pulled it at least this far
 * before letting go, a refresh starts.
 */
const REFRESH_OFFSET = 60
const MAX_SPINNER_OFFSET = 90
const SETTLE_DURATION_MS = 200
const SPINNER_SIZE = 40
/**
 * How far outside the list the spinner is while hidden, in pixels. More than its size, to hide its shadow, too.
 */
const HIDDEN_OFFSET = 50
/** After moving this many pixels, a drag counts as vertical or horizontal. */
const DRAG_THRESHOLD = 10

type Point = Pick<MouseEvent, 'clientX' | 'clientY'>

// Disable the browser's own pull-to-refresh, which would reload the whole page.
document.documentElement.style.overscrollBehavior = 'none'

/** Pull-to-refresh by touch or mouse. React Native for Web passes the scroll view as `children`. */
export function RefreshControl({
  refreshing,
  onRefresh,
  inverted,
  children,
}: PullToRefreshProps & { children?: ReactNode }) {
  const view = useRef<HTMLDivElement>(null)
  const spinnerOffset = useRef(new Animated.Value(0)).current
  /** Pointer position from which the pull is measured: where the pointer was when the list reached its top. */
  const pullStart = useRef<Point>(undefined)

  const animateSpinnerTo = useCallback(
    (toValue: number) =>
      Animated.timing(spinnerOffset, { toValue, duration: SETTLE_DURATION_MS, useNativeDriver: false }).start(),
    [spinnerOffset],
  )
  useEffect(() => animateSpinnerTo(refreshing ? REFRESH_OFFSET : 0), [refreshing, animateSpinnerTo])

  const startPull = (point: Point) => {
    pullStart.current = refreshing ? undefined : point
  }
  const movePull = (point: Point) => {
    if (!pullStart.current) return
    const sideways = Math.abs(point.clientX - pullStart.current.clientX)
    const down = (point.clientY - pullStart.current.clientY) * (inverted ? -1 : 1)
    if (view.current?.firstElementChild?.scrollTop) pullStart.current = point
    else if (sideways > DRAG_THRESHOLD && down < DRAG_THRESHOLD) pullStart.current = undefined
    else if (down > DRAG_THRESHOLD) spinnerOffset.setValue(Math.min(down / 2, MAX_SPINNER_OFFSET))
  }
  const endPull = () => {
    if (!pullStart.current) return
    pullStart.current = undefined
    spinnerOffset.stopAnimation((value) => {
      animateSpinnerTo(value < REFRESH_OFFSET ? 0 : REFRESH_OFFSET)
      if (value >= REFRESH_OFFSET) onRefresh?.()
    })
  }

  return (
    <div
      ref={view}
      style={containerStyle}
      onTouchStart={({ touches }) => startPull(touches[0])}
      onTouchMove={({ touches }) => movePull(touches[0])}
      onTouchEnd={endPull}
      onTouchCancel={endPull}
      onMouseDown={({ nativeEvent }) => {
        startPull(nativeEvent)
        trackMouseDrag(nativeEvent, movePull, endPull)
      }}
    >
      {children}
      <Animated.View
        aria-hidden={!refreshing}
        style={[
          styles.spinner,
          inverted ? { bottom: -HIDDEN_OFFSET } : { top: -HIDDEN_OFFSET },
          { transform: [{ translateY: inverted ? Animated.multiply(spinnerOffset, -1) : spinnerOffset }] },
        ]}
      >
        <ActivityIndicator size="small" color={colors.orangeB} animating={refreshing} hidesWhenStopped={false} />
      </Animated.View>
    </div>
  )
}

const containerStyle: CSSProperties = {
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
    marginLeft: -SPINNER_SIZE / 2,
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    borderRadius: SPINNER_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
})
