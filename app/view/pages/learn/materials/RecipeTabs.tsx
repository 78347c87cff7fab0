import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useScrollToCurrentTab } from '../useScrollToCurrentTab'
import type { CourseRecipe } from './courseRecipe'

interface RecipeTabsProps {
  recipes: readonly CourseRecipe[]
  current: number
  onChange(index: number): void
}

const SIDE_MARGIN = rpx(36)
const FADE_COLORS = ['rgba(255,255,255,0)', '#fff'] as const
/**
 * Distance from the end of the tabs at which the fade on their right edge disappears. The fade shows that there are
 * more tabs to scroll to.
 */
const HIDE_FADE_DISTANCE = 20

export function RecipeTabs({ recipes, current, onChange }: RecipeTabsProps) {
  const { strip, getLayoutHandler } = useScrollToCurrentTab(current, SIDE_MARGIN)
  const [isAtEnd, setAtEnd] = useState(false)

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    setAtEnd(contentSize.width <= contentOffset.x + layoutMeasurement.width + HIDE_FADE_DISTANCE)
  }

  return (
    <View>
      <ScrollView
        ref={strip}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={scroll}
      >
        {recipes.map(({ educationCourseRecipeId, unit }, index) => (
          <Pressable
            key={educationCourseRecipeId}
            role="tab"
            aria-selected={index === current}
            style={[styles.tab, index === current && styles.chosenTab]}
            onLayout={getLayoutHandler(index)}
            onPress={() => onChange(index)}
          >
            <Text style={[styles.title, index === current && styles.chosenTitle]}>{unit}</Text>
          </Pressable>
        ))}
      </ScrollView>
      {!isAtEnd && (
        <LinearGradient
          colors={FADE_COLORS}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          pointerEvents="none"
          style={styles.fade}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: rpx(20), paddingHorizontal: SIDE_MARGIN, paddingVertical: rpx(20) },
  tab: { paddingVertical: rpx(12), paddingHorizontal: rpx(28), borderRadius: rpx(8), backgroundColor: '#F5F7F9' },
  chosenTab: { backgroundColor: '#FEEFED' },
  title: { fontSize: rpx(28), color: '#999' },
  chosenTitle: { color: colors.accent },
  fade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: rpx(100) },
})
