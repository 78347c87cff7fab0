import { memo, useEffect } from 'react'
import { Animated, SectionList, StyleSheet, type ViewToken } from 'react-native'
import { useListPlace } from '@/components/ui/PlacedScrollView'
import { Boundary } from '@/core/errors/Boundary'
import type { RowKey } from '@/core/list/PageHelper'
import { useStable } from '@/core/util/useStable'
import { type RecipeContentProps, recipeSections } from './recipeSections'

/** What stands after the steps. Once any of it is in view, the author is offered at the top. */
const AFTER_STEPS: RowKey[] = [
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

/** The first screen is drawn at once, the rest after it in one go: who scrolls right away finds no end half-way. */
const FIRST_ROWS = 5
const REMAINING_ROWS = 50

interface RecipeListProps extends RecipeContentProps {
  /** Gets whether anything that follows the steps is in view. */
  onPassSteps(isPast: boolean): void
}

/** The content of the page. It draws again only when its data changes. */
export const RecipeList = memo(function RecipeList({ onPassSteps, ...content }: RecipeListProps) {
  const { scrollY } = content
  // A list that is drawn anew begins at its top.
  useEffect(() => scrollY.setValue(0), [scrollY])

  const { renderScrollComponent } = useListPlace(FIRST_ROWS)
  const reportVisible = useStable(({ viewableItems }: { viewableItems: ViewToken[] }) =>
    onPassSteps(viewableItems.some(({ key }) => AFTER_STEPS.includes(key))),
  )

  return (
    <SectionList
      style={styles.list}
      renderScrollComponent={renderScrollComponent}
      sections={recipeSections(content)}
      keyExtractor={(row) => String(row.key)}
      renderItem={({ item }) => <Boundary>{item.element}</Boundary>}
      renderSectionHeader={({ section }) => <Boundary>{section.header}</Boundary>}
      initialNumToRender={FIRST_ROWS}
      maxToRenderPerBatch={REMAINING_ROWS}
      removeClippedSubviews
      stickySectionHeadersEnabled={false}
      bounces={false}
      showsVerticalScrollIndicator={false}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: false })}
      scrollEventThrottle={16}
      onViewableItemsChanged={reportVisible}
    />
  )
})

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: '#fff' } })
