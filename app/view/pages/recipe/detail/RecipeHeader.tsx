import { useEffect, useRef } from 'react'
import { type Animated, StyleSheet } from 'react-native'
import { ShareHeader, type ShareHeaderHandle } from '@/components/ui/ShareHeader'
import { coverHeight } from './CoverBlock'
import type { RecipePageProps } from './RecipeScreen'
import { useShare } from './useShare'

/** Below the phone's status bar. */
export const HEADER_HEIGHT = 44

interface RecipeHeaderProps extends RecipePageProps {
  scrollY: Animated.Value
  isAuthor: boolean
  isCollected: boolean
  onCollect(): void
}

/** The way back, sharing and collecting, over the cover and later over a white bar. */
export function RecipeHeader({ scrollY, isAuthor, isCollected, onCollect, ...props }: RecipeHeaderProps) {
  const header = useRef<ShareHeaderHandle>(null)
  const onShare = useShare(props, isAuthor)

  /** The bar is white when the cover has gone behind it. */
  const way = coverHeight(props.recipeData) - HEADER_HEIGHT
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => header.current?.seekTo(Math.min(Math.max(value / way, 0), 1)))
    return () => scrollY.removeListener(listener)
  }, [scrollY, way])

  return (
    <ShareHeader
      ref={header}
      style={styles.header}
      onShare={onShare}
      onCollect={onCollect}
      isCollected={isCollected}
      collectButtonHidden={isAuthor}
    />
  )
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0, right: 0 } })
