import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { PageScrollView } from '@/components/ui/PageScrollView'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

/**
 * What the school offers with each course, e.g. unlimited replays. The strip shows the labels. A tap on it opens a
 * sheet with the titles and texts.
 */
const courseServices = [
  { label: '永久回看', title: '永久无限次回看', text: '课程视频支持永久回看，不限次数。' },
  { label: '报名即学', title: '购买后即看', text: '报名后即刻观看视频，随时随地即学即做。' },
  { label: '自营课程', title: 'Panquo自营课程', text: '课程/视频/课件均为Panquo原创自制，品质保证。' },
  {
    label: '高效学习体验',
    title: '高效的学习体验',
    text: '课程精心录制、剪辑，剔除无效内容，让学习更高效。',
  },
  { label: '分步骤学', title: '分步骤学习', text: '课程视频分步骤学习，成功率更高。' },
  {
    label: '唯一品类',
    title: '专注打造唯一品类',
    text: '每个品类只有一个课程，为你提供更好的配方与做法，持续优化迭代。',
  },
  { label: '图片下载', title: '图片素材下载', text: '提供高清图片素材，方便私房及商用宣传。' },
  { label: '工具材料参考', title: '工具材料参考', text: '提供工具/材料采购参考链接，让学习更便捷。' },
]
const LABELS_PER_ROW = 4
const serviceRows = [courseServices.slice(0, LABELS_PER_ROW), courseServices.slice(LABELS_PER_ROW)]

export const CourseServiceStrip = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Pressable style={[styles.strip, style]} onPress={() => page.showView(<ServiceSheet />)}>
    <View style={styles.rows}>
      {serviceRows.map((row) => (
        <View key={row[0].label} style={styles.row}>
          {row.map(({ label }) => (
            <View key={label} style={styles.promise}>
              <View style={styles.dot} />
              <Text style={styles.label}>{label}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
    <SignedImage source={pictures.accessory} style={styles.arrow} />
  </Pressable>
)

function ServiceSheet({ _viewNode }: OverlayProps) {
  const { style, close } = useOverlaySlide(_viewNode, { from: common.size.height - SHEET_TOP, duration: 250 })
  return (
    <View style={styles.layer}>
      <Pressable accessibilityLabel="关闭" style={styles.open} onPress={() => close()} />
      <Animated.View style={[styles.sheet, style]}>
        <View style={styles.heading}>
          <Text style={styles.headingText}>服务</Text>
          <Pressable accessibilityLabel="关闭" style={styles.close} onPress={() => close()}>
            <SignedImage source={pictures.closeIcon} style={styles.closeIcon} />
          </Pressable>
        </View>
        <PageScrollView contentContainerStyle={styles.list}>
          {courseServices.map(({ label, title, text }) => (
            <View key={label} style={styles.service}>
              <View style={styles.title}>
                <View style={styles.dot} />
                <Text style={styles.titleText}>{title}</Text>
              </View>
              <Text style={styles.text}>{text}</Text>
            </View>
          ))}
        </PageScrollView>
      </Animated.View>
    </View>
  )
}

/** Height of the area above the sheet, where the page stays visible. */
const SHEET_TOP = common.topBarHeight + rpx(420)

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: rpx(30), paddingVertical: rpx(20) },
  rows: { flex: 1, gap: rpx(10) },
  row: { flexDirection: 'row', gap: rpx(20) },
  promise: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: rpx(8), height: rpx(8), marginRight: rpx(10), borderRadius: rpx(4), backgroundColor: colors.accent },
  label: { fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
  arrow: { width: rpx(32), height: rpx(32) },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
  open: { height: SHEET_TOP },
  sheet: { flex: 1, backgroundColor: '#fff' },
  heading: { height: rpx(100), alignItems: 'center', justifyContent: 'center' },
  headingText: { fontSize: rpx(34), fontWeight: 'bold', color: colors.black31 },
  close: { position: 'absolute', right: 0, height: rpx(100), paddingHorizontal: rpx(30), justifyContent: 'center' },
  closeIcon: { width: rpx(40), height: rpx(40) },
  list: { paddingHorizontal: rpx(36), paddingBottom: rpx(30) },
  service: { marginTop: rpx(24) },
  title: { flexDirection: 'row', alignItems: 'center' },
  titleText: { fontSize: rpx(30), lineHeight: rpx(42), fontWeight: 'bold', color: colors.black31 },
  text: { marginTop: rpx(6), marginLeft: rpx(18), fontSize: rpx(26), lineHeight: rpx(38), color: '#999' },
})
