import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { CollectTypes, setLastType } from '@/components/content/CollectTypes'
import { useIsTyping } from '@/components/ui/KeyboardSpace'
import { TipBubble } from '@/components/ui/TipBubble'
import { privacySetting } from '@/core/device/storedSwitches'
import { analyseModule } from '@/core/errors/analyseModule'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { ActionOf } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { isMarked } from '@/core/util/isMarked'
import { useStable } from '@/core/util/useStable'
import { CollectionMenu } from '../collect/CollectionMenu'
import { AuthorBar } from './AuthorBar'
import { RecipeBar } from './RecipeBar'
import type { RecipeDetailController } from './RecipeDetailController'
import { RecipeHeader } from './RecipeHeader'
import { RecipeList } from './RecipeList'
import { useCollectTip } from './useCollectTip'

export type RecipePageProps = ReturnType<RecipeDetailController['render']> & {
  action: ActionOf<RecipeDetailController>
}

/** A loaded recipe: its content, and the bars that lie over it. */
export function RecipeScreen(props: RecipePageProps) {
  const { recipeData: recipe, contentId, loginClientId, action } = props
  const isAuthor = recipe.get('clientId') === loginClientId
  const isCollected = isMarked(recipe.get('visitClient').get('collectNum'))
  const [scrollY] = useState(() => new Animated.Value(0))
  const [isFocusedTextInput, setFocusedTextInput] = useState(false)
  const isTyping = useIsTyping(isFocusedTextInput)
  const [isPastSteps, setPastSteps] = useState(false)
  const [isMenuEdit, setMenuEdit] = useState(false)
  const [isTipShown, endTip] = useCollectTip()
  const isShowRecommend = useIsShowRecommend()
  useEffect(() => {
    action('fetchSurroundings')
  }, [action])
  // The author may have changed it since the reader was here last.
  const classifyId = recipe.get('classify').get(2)?.get('classifyId')
  useEffect(() => {
    if (classifyId) action('fetchRelatedVideos', classifyId)
  }, [action, classifyId])
  // biome-ignore lint/correctness/useExhaustiveDependencies: an arrival is told once
  useEffect(() => trackArrival(contentId), [])

  const followAndUnFollow = useStable(() => {
    action('followAndUnFollow')
    analyseModule.trackEventWithMap('click_follow', { page: page.getCurrentUrl() })
  })

  const collect = () => {
    endTip()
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
          <RecipeList
            {...props}
            scrollY={scrollY}
            isShowRecommend={isShowRecommend}
            followAndUnFollow={followAndUnFollow}
            onFocusInput={setFocusedTextInput}
            onPassSteps={setPastSteps}
          />
        </LazyNavContainer>
      </View>
      {!isTyping && <RecipeBar recipe={recipe} action={action} />}
      {isMenuEdit && (
        <CollectionMenu
          contentId={contentId}
          addMenu={(menu) => action('addMenu', menu)}
          onSuccss={() => action('fetchCollects')}
          onClose={() => setMenuEdit(false)}
        />
      )}
      {/* Below the author's bar, whose button it would cover. */}
      {isTipShown && !isAuthor && !isCollected && <TipBubble text="收藏后便于回看" isAtRight style={styles.tip} />}
      <AuthorBar
        recipe={recipe}
        scrollY={scrollY}
        canShowFocusFloat={isPastSteps}
        followAndUnFollow={followAndUnFollow}
      />
      <RecipeHeader {...props} {...{ scrollY, isAuthor, isCollected }} onCollect={collect} />
    </>
  )
}

/** Whether the user lets the app recommend by what it knows of them. */
function useIsShowRecommend() {
  const [isShown, setShown] = useState(true)
  useEffect(() => {
    privacySetting.get().then(setShown)
  }, [])
  return isShown
}

/** Tells the analytics from which screen the reader came. */
function trackArrival(contentId: string) {
  const previous = page.getCurrentRoutes().at(-2)
  if (!previous) return
  analyseModule.trackEventWithMap('enter_recipe_prev', { page: previous.params?.url || previous.name, contentId })
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  /** Right below the navigation bar. */
  tip: { position: 'absolute', right: 20, top: common.topBarHeight + 34 },
})
