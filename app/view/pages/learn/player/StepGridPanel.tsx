import { Pressable, StyleSheet, View } from 'react-native'
import { VIDEO_HEIGHT } from '@/components/content/video/useStickyVideo'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { SignedImage } from '@/core/image/SignedImage'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { CourseStep } from '../learnTypes'

interface StepGridPanelProps {
  data: readonly CourseStep[]
  current: number
  onChange(index: number): void
  onHide(): void
}

/** Panel with all steps of the current group. It covers everything below the video. */
export const StepGridPanel = ({ data, current, onChange, onHide }: StepGridPanelProps) => (
  <BackHandlerContainer onBack={onHide}>
    <View style={[styles.panel, { top: common.topBarHeight + VIDEO_HEIGHT }]}>
      <View style={styles.header}>
        <Text style={styles.heading}>步骤</Text>
        <Pressable accessibilityLabel="关闭" style={styles.close} onPress={onHide}>
          <SignedImage source={pictures.closeIcon} style={styles.icon} />
        </Pressable>
      </View>
      <PageScrollView contentContainerStyle={styles.grid}>
        {data.map(({ educationCourseStepId, title }, index) => (
          <Pressable
            key={educationCourseStepId}
            style={[styles.cell, index === current && styles.chosenCell]}
            onPress={() => onChange(index)}
          >
            <Text numberOfLines={2} style={[styles.title, index === current && styles.chosenTitle]}>
              {index + 1}.{title}
            </Text>
          </Pressable>
        ))}
      </PageScrollView>
    </View>
  </BackHandlerContainer>
)

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    backgroundColor: common.color.backgroundColor,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: rpx(36) },
  heading: { fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
  close: { padding: rpx(30) },
  icon: { width: rpx(40), height: rpx(40) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: rpx(23) },
  cell: {
    width: rpx(326),
    height: rpx(124),
    marginHorizontal: rpx(13),
    marginBottom: rpx(26),
    paddingHorizontal: rpx(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1 / common.pixelRatio,
    borderColor: '#D0D0D0',
    borderRadius: rpx(10),
    backgroundColor: '#fff',
  },
  chosenCell: { borderWidth: rpx(2), borderColor: colors.accent },
  title: { textAlign: 'center', fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  chosenTitle: { color: colors.accent },
})
