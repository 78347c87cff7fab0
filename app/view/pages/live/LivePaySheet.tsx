import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { CheckBox } from '@/components/ui/CheckBox'
import { FilledButton } from '@/components/ui/FilledButton'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { formatYuan, LessonFee } from './LessonFee'

interface LivePaySheetProps extends OverlayProps {
  lesson: Immutable<LiveLesson>
  /** Starts the payment. Called after the sheet has closed. */
  pay(): void
}

const SLIDE_ANIMATION = { from: 400, duration: 200 }

export function LivePaySheet({ lesson, pay, _viewNode }: LivePaySheetProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_ANIMATION)
  return (
    <View style={styles.layer}>
      <Pressable style={StyleSheet.absoluteFill} onPress={() => close()} />
      <Animated.View style={[styles.sheet, style]}>
        <Text numberOfLines={2} style={styles.title}>
          {lesson.get('title')}
        </Text>
        <View style={styles.row}>
          <Text style={styles.label}>课程费：</Text>
          <LessonFee lesson={lesson} />
        </View>
        <Text style={styles.heading}>付费方式</Text>
        <View style={[styles.row, styles.line]}>
          <SignedImage source={pictures.naviWxShareIcon} style={styles.wechat} tintColor={colors.wechat} />
          <Text style={styles.method}>微信支付</Text>
          <CheckBox isChecked />
        </View>
        <View style={styles.row}>
          <Text style={styles.method}>需支付</Text>
          <Text style={styles.amount}>{formatYuan(lesson.get('price'))}</Text>
        </View>
        <FilledButton title="确认支付" style={styles.button} onPress={() => close(pay)} />
        <Pressable accessibilityRole="button" accessibilityLabel="关闭" style={styles.close} onPress={() => close()}>
          <SignedImage source={pictures.closeIcon} style={styles.cross} tintColor="#999" />
        </Pressable>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: { padding: 20, paddingBottom: 20 + common.bottomSpace, backgroundColor: '#fff' },
  title: { marginRight: 30, fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: colors.black31 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  line: { borderBottomWidth: 1 / common.pixelRatio, borderColor: colors.grayB },
  label: { fontSize: 14, color: common.color.grayFontColor },
  heading: { marginTop: 8, fontSize: 13, color: common.color.lightgrayFontColor },
  wechat: { width: 26, height: 26, marginRight: 10 },
  method: { flex: 1, fontSize: 15, color: colors.black31 },
  amount: { fontSize: 18, fontWeight: 'bold', color: common.color.themeColor },
  button: { height: 46, marginTop: 15, marginHorizontal: 0, backgroundColor: common.color.themeColor },
  close: { position: 'absolute', top: 10, right: 8, padding: 10 },
  cross: { width: 20, height: 20 },
})
