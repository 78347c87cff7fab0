/*
 * Shows a small copy button in a bubble above an invisible layer that fills the screen. A tap
 * beside the bubble just closes it; a tap on it closes it, copies the text and reports the result
 * in a toast.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { openToast } from '@/core/dialog/tips'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { Text } from '@/core/style/Text'
import { copyText } from '@/platform/clipboard'

export interface CopyTipProps extends OverlayProps {
  clipText?: string
  /** Position of the bubble: `top` and `left`. */
  style?: StyleProp<ViewStyle>
}

export function CopyTip({ clipText, style, _viewNode }: CopyTipProps) {
  const close = () => overlays.hideView(_viewNode)
  // The inner `Pressable` handles its own press, so the layer's `onPress` doesn't run as well and
  // `close` has to be called here. It comes before the copying, so the bubble doesn't wait for the
  // clipboard.
  const copy = async () => {
    close()
    // A missing or empty text is reported as a failure without touching the clipboard.
    openToast(clipText && (await copyText(clipText)) ? '已复制' : '复制失败')
  }
  return (
    <Pressable style={StyleSheet.absoluteFill} onPress={close}>
      <Pressable style={[styles.bubble, style]} onPress={copy}>
        <View style={styles.box}>
          <Text style={styles.label}>复制</Text>
        </View>
        <View style={styles.pointer} />
      </Pressable>
    </Pressable>
  )
}

/**
 * Shared by box and pointer, so that they look like one shape.
 */
const BACKGROUND_COLOR = 'rgba(42,45,47,1)'

const styles = StyleSheet.create({
  bubble: { position: 'absolute' },
  box: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: 5, backgroundColor: BACKGROUND_COLOR },
  label: { fontSize: 14, color: '#fff' },
  /** A triangle that points down, made of a top border between two transparent side borders. */
  pointer: {
    alignSelf: 'center',
    borderTopWidth: 7,
    borderTopColor: BACKGROUND_COLOR,
    borderLeftWidth: 7.5,
    borderRightWidth: 7.5,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
})
