import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { StepClassify } from '../learnTypes'
import { useScrollToCurrentTab } from '../useScrollToCurrentTab'

interface StepClassifyTabsProps {
  data: readonly StepClassify[]
  current: number
  onChange(index: number): void
}

const SIDE_MARGIN = rpx(6)

/** Tabs to select a group of steps, e.g. "准备" (preparation). */
export function StepClassifyTabs({ data, current, onChange }: StepClassifyTabsProps) {
  const { strip, getLayoutHandler } = useScrollToCurrentTab(current, SIDE_MARGIN)
  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {data.map(({ educationCourseStepClassifyId, title }, index) => (
        <Pressable
          key={educationCourseStepClassifyId}
          role="tab"
          aria-selected={index === current}
          style={styles.tab}
          onLayout={getLayoutHandler(index)}
          onPress={() => onChange(index)}
        >
          <Text style={[styles.title, index === current && styles.chosen]}>{title}</Text>
          {index === current && <View style={styles.bar} />}
        </Pressable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { paddingHorizontal: SIDE_MARGIN },
  tab: { height: rpx(98), paddingHorizontal: rpx(30), alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: rpx(32), color: colors.black31 },
  chosen: { fontWeight: 'bold', color: colors.accent },
  bar: {
    position: 'absolute',
    bottom: rpx(12),
    width: rpx(40),
    height: rpx(4),
    borderRadius: rpx(2),
    backgroundColor: colors.accent,
  },
})
