import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { nativeDriver } from '@/platform/nativeDriver'
import type { Recipe } from '../recipe'
import { AuthorRow } from './AuthorRow'
import { coverHeight } from './CoverBlock'
import { HEADER_HEIGHT } from './RecipeHeader'

/** The page must have moved for so long before its direction counts. */
const SAMPLE_TIME = 500
const FADE_TIME = 150

interface AuthorBarProps {
  recipe: Recipe
  scrollY: Animated.Value
  canShowFocusFloat: boolean
  followAndUnFollow(): void
}

/** The author at the top of the page: for readers who scroll back, and for those who have read the steps. */
export function AuthorBar({ recipe, scrollY, canShowFocusFloat, followAndUnFollow }: AuthorBarProps) {
  const isScrollingBack = useIsScrollingBack(scrollY, coverHeight(recipe) + rpx(100))
  const isShown = isScrollingBack || canShowFocusFloat
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(opacity, { toValue: Number(isShown), duration: FADE_TIME, useNativeDriver: nativeDriver }).start()
  }, [opacity, isShown])
  return (
    <Animated.View style={[styles.bar, { opacity }]} pointerEvents={isShown ? 'auto' : 'none'} aria-hidden={!isShown}>
      <AuthorRow recipe={recipe} followAndUnFollow={followAndUnFollow} style={styles.row} />
    </Animated.View>
  )
}

/** Whether the reader is on the way back to the top, and still below `top`. */
function useIsScrollingBack(scrollY: Animated.Value, top: number) {
  const [isShowFocusFloat, setShowFocusFloat] = useState(false)
  const [isUp, setUp] = useState(false)
  useEffect(() => {
    let sample = { time: 0, offset: 0 }
    const listener = scrollY.addListener(({ value }) => {
      setShowFocusFloat(value > top)
      if (Date.now() - sample.time < SAMPLE_TIME) return
      setUp(value < sample.offset)
      sample = { time: Date.now(), offset: value }
    })
    return () => scrollY.removeListener(listener)
  }, [scrollY, top])
  return isShowFocusFloat && isUp
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: common.topBarHeight + HEADER_HEIGHT,
    left: 0,
    right: 0,
    height: rpx(102),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
    backgroundColor: '#fff',
  },
  row: { flex: 1 },
})
