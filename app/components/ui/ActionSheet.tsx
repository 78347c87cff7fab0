import { Animated, Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { useSlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const SLIDE = { from: rpx(400), to: rpx(200), duration: 100 }

export interface ActionSheetButton {
  text: string
  /** Runs once the sheet has closed. A row without it only closes the sheet. */
  onPress?: () => void
  style?: StyleProp<TextStyle>
}

export interface ActionSheetProps extends OverlayProps {
  buttons: readonly ActionSheetButton[]
  /** Stands apart below the others, typically "取消". */
  otherButton?: ActionSheetButton
  /** Called when the user taps beside the buttons. */
  onCancel?: () => void
}

/** A sheet of choices at the bottom of the screen. Any tap closes it. */
export function ActionSheet({ buttons, otherButton, onCancel, _viewNode }: ActionSheetProps) {
  const { style, close } = useSlide(_viewNode, SLIDE)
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
