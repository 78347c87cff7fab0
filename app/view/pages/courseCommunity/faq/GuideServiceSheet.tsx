import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const SLIDE_OPTIONS = { from: 200 + common.bottomSpace, duration: 200 }

/**
 * A sheet that appears after the user has asked a question. It offers to notify the user in WeChat when the teacher
 * answers.
 */
export function GuideServiceSheet({ _viewNode }: OverlayProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_OPTIONS)
  return (
    <View style={styles.layer}>
      <Pressable style={StyleSheet.absoluteFill} onPress={() => close()} />
      <Animated.View style={[styles.sheet, style]}>
        <TouchableOpacity accessibilityLabel="关闭" style={styles.close} onPress={() => close()}>
          <SignedImage source={images.new.x} style={styles.x} />
        </TouchableOpacity>
        <Text style={styles.success}>提问成功！解答后将通知你</Text>
        <SignedImage source={pictures.serviceAccount} style={styles.picture} contentFit="contain" />
        <Text style={styles.title}>开启学堂微信服务</Text>
        <Text style={styles.text}>{'不错过导师回复提醒\n不错过课程更新'}</Text>
        <TouchableOpacity
          accessibilityRole="button"
          style={styles.button}
          onPress={() => close(() => page.go('/guide/service'))}
        >
          <Text style={styles.label}>立即开启</Text>
        </TouchableOpacity>
      </Animated.View>
    </View>
  )
}

/** Opens the sheet that offers notifications in WeChat, as soon as the screen with this key is focused. */
export const offerAnswerNotifications = (screen?: string) => promptQueue.add(screen, () => <GuideServiceSheet />)

const WECHAT_GREEN = '#0BCE73'

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.2)' },
  sheet: {
    alignItems: 'center',
    height: rpx(727) + common.bottomSpace,
    borderTopLeftRadius: rpx(24),
    borderTopRightRadius: rpx(24),
    backgroundColor: '#fff',
  },
  close: { alignSelf: 'flex-end', padding: rpx(24) },
  x: { width: rpx(54), height: rpx(54) },
  success: { fontSize: rpx(36), fontWeight: 'bold', color: WECHAT_GREEN },
  picture: { width: rpx(380), height: rpx(194), marginVertical: rpx(30) },
  title: { fontSize: rpx(34), fontWeight: 'bold' },
  text: { marginTop: rpx(12), fontSize: rpx(28), lineHeight: rpx(42), textAlign: 'center', color: '#999' },
  button: {
    width: rpx(600),
    height: rpx(90),
    marginTop: rpx(36),
    borderRadius: rpx(45),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WECHAT_GREEN,
  },
  label: { fontSize: rpx(32), fontWeight: 'bold', color: '#fff' },
})
