import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { useIsTyping } from '@/components/ui/KeyboardSpacer'
import { TipBubble } from '@/components/ui/TipBubble'
import { personalizationSetting } from '@/core/device/storedSwitches'
import { analyseModule } from '@/core/errors/analyseModule'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { ActionFunction } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { useStableCallback } from '@/core/util/useStableCallback'
import { CollectionMenu } from '../collect/CollectionMenu'
import { AuthorBar } from './AuthorBar'
import { RecipeActionBar } from './RecipeActionBar'
import type { RecipeDetailController } from './RecipeDetailController'
import { NAV_BAR_HEIGHT, RecipeNavBar } from './RecipeNavBar'
import { RecipeScrollView } from './RecipeScrollView'
import { useCollectTip } from './useCollectTip'

export type RecipePageProps = ReturnType<RecipeDetailController['render']> & {
  action: ActionFunction<RecipeDetailController>
}

/** The recipe page. It isn't rendered until the recipe is loaded. */
export function RecipeScreen(props: RecipePageProps) {
  const { recipeData: recipe, contentId, loginClientId, action } = props
  const isAuthor = recipe.get('clientId') === loginClientId
  const isCollected = Boolean(recipe.get('visitClient').get('collectNum'))
  const [scrollY] = useState(() => new Animated.Value(0))
  const [isFocusedTextInput, setFocusedTextInput] = useState(false)
  const isTyping = useIsTyping(isFocusedTextInput)
  const [isPastSteps, setPastSteps] = useState(false)
  const [isMenuEdit, setMenuEdit] = useState(false)
  const [isTipShown, hideTip] = useCollectTip()
  const isShowRecommend = useIsPersonalizationAllowed()
  useEffect(() => {
    action('fetchSurroundings')
  }, [action])
  // The category may change while the page is open, if the author edits the recipe.
  const classifyId = recipe.get('classify').get(2)?.get('classifyId')
  useEffect(() => {
    if (classifyId) action('fetchRelatedVideos', classifyId)
  }, [action, classifyId])
  // biome-ignore lint/correctness/useExhaustiveDependencies: report the visit only once
  useEffect(() => trackPreviousPage(contentId), [])

  const followAndUnFollow = useStableCallback(() => {
    action('followAndUnFollow')
    analyseModule.trackEventWithMap('click_follow', { page: page.getCurrentUrl() })
  })

  const collect = () => {
    hideTip()
    page.checkLogin(() => {
      setMenuEdit(true)
      setLastType(CollectTypes.RECIPE)
      analyseModule.trackEventWithMap('click_collect', { page: page.getCurrentUrl() })
    })
  }

  return (
    <>
      <View style={styles.content}>
        <LazyNavContainer>
          <RecipeScrollView
            {...props}
            scrollY={scrollY}
            isShowRecommend={isShowRecommend}
            followAndUnFollow={followAndUnFollow}
            onFocusInput={setFocusedTextInput}
            onPastStepsChange={setPastSteps}
          />
        </LazyNavContainer>
      </View>
      {!isTyping && <RecipeActionBar recipe={recipe} action={action} />}
      {isMenuEdit && (
        <CollectionMenu
          contentId={contentId}
          addMenu={(menu) => action('addMenu', menu)}
          onSuccss={() => action('fetchCollects')}
          onClose={() => setMenuEdit(false)}
        />
      )}
      {/* Render the tip before `AuthorBar`: rendered after it, the tip would cover the bar's follow button. */}
      {isTipShown && !isAuthor && !isCollected && (
        <TipBubble text="收藏后便于回看" hasArrowAtRight style={styles.tip} />
      )}
      <AuthorBar
        recipe={recipe}
        scrollY={scrollY}
        canShowFocusFloat={isPastSteps}
        followAndUnFollow={followAndUnFollow}
      />
      <RecipeNavBar {...props} {...{ scrollY, isAuthor, isCollected }} onCollect={collect} />
    </>
  )
}

function useIsPersonalizationAllowed() {
  const [isShown, setShown] = useState(true)
  useEffect(() => {
    personalizationSetting.get().then(setShown)
  }, [])
  return isShown
}

function trackPreviousPage(contentId: string) {
  const previous = page.getCurrentRoutes().at(-2)
  if (!previous) return
  analyseModule.trackEventWithMap('enter_recipe_prev', { page: previous.params?.url || previous.name, contentId })
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  /** Just below the header's bookmark button, which the tip is about. */
  tip: { position: 'absolute', right: 20, top: common.topBarHeight + NAV_BAR_HEIGHT },
})
