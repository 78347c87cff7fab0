import type { ReactNode } from 'react'
import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { WHEEL_HEIGHT } from './WheelPicker'

interface WheelPickerSheetProps extends OverlayProps {
  title?: string
  confirmTitle?: string
  onConfirm(): void
  /** One or more `WheelPicker`s. */
  children: ReactNode
}

const SLIDE_ANIMATION = { from: WHEEL_HEIGHT * 2, duration: 250 }

export function WheelPickerSheet({
  title,
  confirmTitle = '确定',
  onConfirm,
  children,
  _viewNode,
}: WheelPickerSheetProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_ANIMATION)
  return (
    <View style={styles.layer}>
      <Pressable accessibilityLabel="关闭" style={styles.outside} onPress={() => close()} />
      <Animated.View style={[styles.sheet, style]}>
        <View style={styles.head}>
          <TouchableOpacity style={styles.button} onPress={() => close()}>
            <Text style={[styles.text, styles.faint]}>取消</Text>
          </TouchableOpacity>
          <Text style={styles.title}>{title}</Text>
          <TouchableOpacity style={styles.button} onPress={() => close(onConfirm)}>
            <Text style={[styles.text, styles.accent]}>{confirmTitle}</Text>
          </TouchableOpacity>
        </View>
        {children}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
  outside: { flex: 1 },
  sheet: { paddingBottom: common.bottomSpace + rpx(30), backgroundColor: '#fff' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { paddingVertical: rpx(28), paddingHorizontal: rpx(36) },
  text: { fontSize: rpx(30) },
  faint: { color: '#999' },
  accent: { color: colors.accent },
  title: { fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
})
