import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const SLIDE_OPTIONS = { from: 200 + common.bottomSpace, duration: 200 }

/** Asks for confirmation before the user stops getting the app's messages in WeChat. */
export function UnbindConfirmSheet({ onConfirm, _viewNode }: OverlayProps & { onConfirm(): void }) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_OPTIONS)
  const confirm = () => {
    if (close()) onConfirm()
  }
  return (
    <View style={styles.layer}>
      <Pressable style={StyleSheet.absoluteFill} onPress={() => close()} />
      <Animated.View style={[styles.sheet, style]}>
        <Text style={styles.title}>确定解除绑定？</Text>
        <Text style={styles.text}>解除绑定可能导致错过重要的事情和导师回复</Text>
        <View style={styles.buttons}>
          <TouchableOpacity style={styles.button} onPress={confirm}>
            <Text style={styles.label}>确认解绑</Text>
          </TouchableOpacity>
          <TouchableOpacity style={[styles.button, styles.green]} onPress={() => close()}>
            <Text style={[styles.label, styles.white]}>以后再说</Text>
          </TouchableOpacity>
        </View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: {
    paddingBottom: common.bottomSpace,
    borderTopLeftRadius: rpx(24),
    borderTopRightRadius: rpx(24),
    backgroundColor: '#fff',
  },
  title: { marginTop: rpx(60), fontSize: rpx(42), textAlign: 'center', color: colors.black31 },
  text: { marginTop: rpx(24), fontSize: rpx(30), textAlign: 'center', color: common.color.lightgrayFontColor },
  buttons: { flexDirection: 'row', gap: rpx(30), marginVertical: rpx(60), marginHorizontal: rpx(36) },
  button: {
    flex: 1,
    height: rpx(104),
    borderRadius: rpx(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grayA,
  },
  green: { backgroundColor: colors.wechat },
  label: { fontSize: rpx(32), color: colors.blackA },
  white: { color: '#fff' },
})
