import { useEffect, useRef } from 'react'
import { type Animated, StyleSheet } from 'react-native'
import { ShareHeader, type ShareHeaderHandle } from '@/components/ui/ShareHeader'
import { getCoverHeight } from './RecipeIntro'
import type { RecipePageProps } from './RecipeScreen'
import { useCreateShareConfig } from './useCreateShareConfig'

/** Height of the header without the status bar above it. */
export const NAV_BAR_HEIGHT = 44

interface RecipeNavBarProps extends RecipePageProps {
  scrollY: Animated.Value
  isAuthor: boolean
  isCollected: boolean
  onCollect(): void
}

/**
 * The page's header with buttons to go back, share and bookmark. It's transparent over the cover, and turns white as
 * the user scrolls down.
 */
export function RecipeNavBar({ scrollY, isAuthor, isCollected, onCollect, ...props }: RecipeNavBarProps) {
  const header = useRef<ShareHeaderHandle>(null)
  const onShare = useCreateShareConfig(props, isAuthor)

  /** The scroll offset at which the cover is hidden behind the header, and the header is completely white. */
  const fadeDistance = getCoverHeight(props.recipeData) - NAV_BAR_HEIGHT
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) =>
      header.current?.seekTo(Math.min(Math.max(value / fadeDistance, 0), 1)),
    )
    return () => scrollY.removeListener(listener)
  }, [scrollY, fadeDistance])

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
