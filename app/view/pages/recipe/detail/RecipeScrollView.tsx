import { memo, useEffect } from 'react'
import { Animated, SectionList, StyleSheet, type ViewToken } from 'react-native'
import { useScrollRestoration } from '@/components/ui/RestoringScrollView'
import { ErrorBoundary } from '@/core/errors/ErrorBoundary'
import type { RowKey } from '@/core/list/PageHelper'
import { useStableCallback } from '@/core/util/useStableCallback'
import { createRecipeSections, type RecipeContentProps } from './createRecipeSections'

/** Keys of the rows after the steps. While one of them is visible, the author is shown at the top of the page. */
const ROW_KEYS_AFTER_STEPS: RowKey[] = [
  'tip',
  'question',
  'dish',
  'video',
  'advertisements',
  'classifyRecommend',
  'recipe',
  'clienRecipe',
  'ad',
]

/**
 * Number of rows to render at first, and in each later batch. Later batches are large, so that users who scroll down
 * right away don't reach the end of the rendered rows.
 */
const INITIAL_ROW_COUNT = 5
const BATCH_ROW_COUNT = 50

interface RecipeScrollViewProps extends RecipeContentProps {
  /** Called when the visible rows change. `isPast` is true if any visible row comes after the steps. */
  onPastStepsChange(isPast: boolean): void
}

/** The scrollable content of the recipe page. Memoized, so that opening a menu over it doesn't re-render everything. */
export const RecipeScrollView = memo(function RecipeScrollView({
  onPastStepsChange,
  ...content
}: RecipeScrollViewProps) {
  const { scrollY } = content
  // `LazyNavContainer` unmounts the list while other screens cover it. When the list mounts again, it's at the top, but
  // sends no scroll event until its scroll position is restored. So reset `scrollY` here.
  useEffect(() => scrollY.setValue(0), [scrollY])

  const { renderScrollComponent } = useScrollRestoration(INITIAL_ROW_COUNT)
  const handleViewableItemsChange = useStableCallback(({ viewableItems }: { viewableItems: ViewToken[] }) =>
    onPastStepsChange(viewableItems.some(({ key }) => ROW_KEYS_AFTER_STEPS.includes(key))),
  )

  return (
    <SectionList
      style={styles.list}
      renderScrollComponent={renderScrollComponent}
      sections={createRecipeSections(content)}
      keyExtractor={(row) => String(row.key)}
      renderItem={({ item }) => <ErrorBoundary>{item.element}</ErrorBoundary>}
      renderSectionHeader={({ section }) => <ErrorBoundary>{section.header}</ErrorBoundary>}
      initialNumToRender={INITIAL_ROW_COUNT}
      maxToRenderPerBatch={BATCH_ROW_COUNT}
      removeClippedSubviews
      stickySectionHeadersEnabled={false}
      bounces={false}
      showsVerticalScrollIndicator={false}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false })}
      scrollEventThrottle={16}
      onViewableItemsChanged={handleViewableItemsChange}
    />
  )
})

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: '#fff' } })
