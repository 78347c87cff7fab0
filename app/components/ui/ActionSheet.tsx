import { Animated, Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const SLIDE_ANIMATION = { from: rpx(400), to: rpx(200), duration: 100 }

export interface ActionSheetButton {
  text: string
  /** Called after the sheet has closed. A button without this callback only closes the sheet. */
  onPress?: () => void
  style?: StyleProp<TextStyle>
}

export interface ActionSheetProps extends OverlayProps {
  buttons: readonly ActionSheetButton[]
  /** Shown separately below the other buttons, typically "取消" (cancel). */
  otherButton?: ActionSheetButton
  /** Called when the user closes the sheet by tapping outside the buttons. */
  onCancel?: () => void
}

export function ActionSheet({ buttons, otherButton, onCancel, _viewNode }: ActionSheetProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_ANIMATION)
  return (
    <Pressable style={styles.layer} onPress={() => close() && onCancel?.()}>
      <Animated.View style={[styles.sheet, style]}>
        <View style={styles.card}>
          {buttons.map((button, index) => (
            <Pressable
              key={button.text}
              style={[styles.button, index > 0 && styles.ruled]}
              onPress={() => close(button.onPress)}
            >
              <Text style={[styles.text, button.style]}>{button.text}</Text>
            </Pressable>
          ))}
        </View>
        {otherButton && (
          <Pressable style={[styles.card, styles.button]} onPress={() => close(otherButton.onPress)}>
            <Text style={[styles.text, styles.bold, otherButton.style]}>{otherButton.text}</Text>
          </Pressable>
        )}
      </Animated.View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: { paddingHorizontal: rpx(30), paddingBottom: common.bottomSpace },
  card: { marginBottom: rpx(20), borderRadius: rpx(20), backgroundColor: '#fff', overflow: 'hidden' },
  button: { height: rpx(88), alignItems: 'center', justifyContent: 'center' },
  ruled: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: '#d8d8d8' },
  text: { fontSize: rpx(36), color: colors.blackA },
  bold: { fontWeight: 'bold' },
})
