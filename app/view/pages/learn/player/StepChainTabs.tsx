import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { ArrowShapedTabs } from '../ArrowShapedTabs'
import type { CourseStep } from '../learnTypes'

interface StepChainTabsProps {
  data: readonly CourseStep[]
  current: number
  isShowIndex: boolean
  onChange(index: number): void
  /** Called when the user taps the button that shows all steps at once. */
  onPressMore(): void
}

export const StepChainTabs = ({ data, current, isShowIndex, onChange, onPressMore }: StepChainTabsProps) => (
  <View style={styles.box}>
    <ArrowShapedTabs
      data={data.map(({ educationCourseStepId, title = '' }, index) => ({
        key: educationCourseStepId,
        title: isShowIndex ? `${index + 1}.${title}` : title,
      }))}
      current={current}
      onChange={onChange}
      contentStyle={styles.content}
    />
    <Pressable accessibilityLabel="全部步骤" style={styles.more} onPress={onPressMore}>
      <LinearGradient
        colors={FADE_COLORS}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      <SignedImage source={pictures.downIcon} style={styles.icon} />
    </Pressable>
  </View>
)

const FADE_COLORS = ['rgba(255,255,255,0.5)', '#fff', '#fff'] as const

const styles = StyleSheet.create({
  box: { marginTop: rpx(40) },
  content: { paddingVertical: rpx(8), paddingRight: rpx(100) },
  more: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: rpx(100),
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: rpx(40), height: rpx(40) },
})
