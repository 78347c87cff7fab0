import { useLayoutEffect, useRef, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { NavBar } from '@/components/ui/NavBar'
import { SlideModal } from '@/components/ui/SlideModal'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { common } from '@/core/style/common'
import { openDishForm } from '../openDishForm'
import { MaterialSheet } from './MaterialSheet'
import type { RecipeStepController } from './RecipeStepController'
import { StepPage } from './StepPage'

const { width } = common.size
/** How many pixels before its final position a step counts as selected when the user swipes to it. */
const SCROLL_TOLERANCE = 50

export function StepViewer({ recipeData: recipe, stepNum, action }: PageProps<RecipeStepController>) {
  const steps = recipe.get('step')
  const pager = useRef<ScrollView>(null)
  const last = Math.max(steps.size - 1, 0)
  const [selectedIndex, setSelectedIndex] = useState(Math.min(Math.max(stepNum, 0), last))
  const [isShowMaterial, setShowMaterial] = useState(false)
  // This must not change: React Native scrolls to `contentOffset` whenever it changes, even while the user is swiping.
  const [initialOffset] = useState({ x: selectedIndex * width, y: 0 })

  // Browsers ignore `contentOffset`, so also scroll to the initial step here.
  useLayoutEffect(() => pager.current?.scrollTo({ ...initialOffset, animated: false }), [initialOffset])

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setSelectedIndex(Math.floor((nativeEvent.contentOffset.x + SCROLL_TOLERANCE) / width))

  const openQuestions = () => {
    const step = steps.get(selectedIndex)
    const args = { recipeContentId: step?.get('contentId'), contentRecipeStepId: step?.get('contentRecipeStepId') }
    page.markCurrentRoute()
    page.go(withQuery('/recipeQuestion', args))
  }

  return (
    <View style={styles.screen}>
      <NavBar
        title={`${selectedIndex + 1}/${last + 1}`}
        left={{ type: 'back', imageStyle: styles.backIcon }}
        right={{ title: '食材', titleStyle: styles.white, onPress: () => setShowMaterial(true) }}
        style={styles.bar}
        titleStyle={styles.white}
      />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentOffset={initialOffset}
        scrollEventThrottle={16}
        onScroll={handleScroll}
      >
        {steps.map((step, index) => (
          <View key={step.get('key')} style={styles.page}>
            {/* Render only the current step and its neighbors: the pictures of a long recipe would fill the memory. */}
            {Math.abs(index - selectedIndex) < 2 && <StepPage step={step} steps={steps} />}
          </View>
        ))}
      </ScrollView>
      {selectedIndex < last ? (
        <FilledButton title="对这里有疑问" style={[styles.button, styles.ask]} onPress={openQuestions} />
      ) : (
        <FilledButton title="上传作品" style={styles.button} onPress={() => openDishForm(recipe)} />
      )}
      <SlideModal visible={isShowMaterial} onDismiss={() => setShowMaterial(false)}>
        <MaterialSheet
          recipe={recipe}
          changeQuantity={(quantity) => action('fetch', quantity)}
          onClose={() => setShowMaterial(false)}
        />
      </SlideModal>
    </View>
  )
}

const BACKGROUND_COLOR = '#313131'

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: BACKGROUND_COLOR },
  page: { width },
  bar: { backgroundColor: BACKGROUND_COLOR },
  white: { color: '#fff' },
  backIcon: { tintColor: '#fff' },
  button: { height: 50, marginTop: 15, marginBottom: 15 + common.bottomSpace },
  ask: { backgroundColor: 'rgba(255,255,255,0.16)' },
})
