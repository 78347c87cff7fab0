import { useEffect, useRef } from 'react'
import { type Animated, StyleSheet, View } from 'react-native'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { ShareHeader, type ShareHeaderHandle } from '@/components/ui/ShareHeader'
import { analyseModule } from '@/core/errors/analyseModule'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { coverHeight } from './CoverBlock'
import type { RecipePageProps } from './RecipeScreen'
import { useCollectTip } from './useCollectTip'
import { useShare } from './useShare'

/** Below the phone's status bar. */
export const HEADER_HEIGHT = 44

interface RecipeHeaderProps extends RecipePageProps {
  scrollY: Animated.Value
  openCollect(): void
}

/** The way back, sharing and collecting, over the cover and later over a white bar. */
export function RecipeHeader({ scrollY, openCollect, ...props }: RecipeHeaderProps) {
  const { recipeData: recipe, loginClientId } = props
  const isAuthor = recipe.get('clientId') === loginClientId
  const isCollected = recipe.get('visitClient').get('collectNum') === 1
  const header = useRef<ShareHeaderHandle>(null)
  const onShare = useShare(props, isAuthor)
  const [isTipShown, endTip] = useCollectTip()

  /** The bar is white when the cover has gone behind it. */
  const way = coverHeight(recipe) - HEADER_HEIGHT
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => header.current?.seekTo(Math.min(Math.max(value / way, 0), 1)))
    return () => scrollY.removeListener(listener)
  }, [scrollY, way])

  const onCollect = () => {
    endTip()
    page.checkLogin(() => {
      openCollect()
      setLastType(CollectTypes.RECIPE)
      analyseModule.trackEventWithMap('click_collect', { page: page.getCurrentUrl() })
    })
  }

  return (
    <>
      <ShareHeader
        ref={header}
        style={styles.header}
        onShare={onShare}
        onCollect={onCollect}
        isCollected={isCollected}
        collectButtonHidden={isAuthor}
      />
      {isTipShown && !isAuthor && !isCollected && (
        <View style={styles.tip} pointerEvents="none">
          <SignedImage source={pictures.collectTip} style={StyleSheet.absoluteFill} />
          <Text style={styles.tipText}>收藏后便于回看</Text>
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  tip: {
    position: 'absolute',
    top: common.topBarHeight + 34,
    right: 20,
    width: 129,
    height: 49,
    paddingTop: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tipText: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
})
