import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { supportsNativeDriver } from '@/platform/nativeDriver'
import type { Recipe } from '../recipe'
import { AuthorRow } from './AuthorRow'
import { getCoverHeight } from './RecipeIntro'
import { NAV_BAR_HEIGHT } from './RecipeNavBar'

/** Minimum time between two checks of the scroll direction. */
const SCROLL_SAMPLE_INTERVAL_MS = 500
const FADE_DURATION_MS = 150

interface AuthorBarProps {
  recipe: Recipe
  scrollY: Animated.Value
  /** Whether the user has scrolled past the steps. If so, the bar is visible in any scroll direction. */
  canShowFocusFloat: boolean
  followAndUnFollow(): void
}

/**
 * A bar with the recipe's author below the page's header. It's visible while the user scrolls up, and always after the
 * steps.
 */
export function AuthorBar({ recipe, scrollY, canShowFocusFloat, followAndUnFollow }: AuthorBarProps) {
  const isScrollingUp = useIsScrollingUp(scrollY, getCoverHeight(recipe) + rpx(100))
  const isShown = isScrollingUp || canShowFocusFloat
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: Number(isShown),
      duration: FADE_DURATION_MS,
      useNativeDriver: supportsNativeDriver,
    }).start()
  }, [opacity, isShown])
  return (
    <Animated.View style={[styles.bar, { opacity }]} pointerEvents={isShown ? 'auto' : 'none'} aria-hidden={!isShown}>
      <AuthorRow recipe={recipe} followAndUnFollow={followAndUnFollow} style={styles.row} />
    </Animated.View>
  )
}

/** Returns true while the user scrolls up and the scroll offset is still greater than `top`. */
function useIsScrollingUp(scrollY: Animated.Value, top: number) {
  const [isShowFocusFloat, setShowFocusFloat] = useState(false)
  const [isUp, setUp] = useState(false)
  useEffect(() => {
    let sample = { time: Number.NEGATIVE_INFINITY, offset: 0 }
    const listener = scrollY.addListener(({ value }) => {
      setShowFocusFloat(value > top)
      if (performance.now() - sample.time < SCROLL_SAMPLE_INTERVAL_MS) return
      setUp(value < sample.offset)
      sample = { time: performance.now(), offset: value }
    })
    return () => scrollY.removeListener(listener)
  }, [scrollY, top])
  return isShowFocusFloat && isUp
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: common.topBarHeight + NAV_BAR_HEIGHT,
    left: 0,
    right: 0,
    height: rpx(102),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
    backgroundColor: '#fff',
  },
  row: { flex: 1 },
})
