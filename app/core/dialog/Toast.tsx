import { Animated, StyleSheet, View } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { useFadeOut } from './useFadeOut'

/** A toast that the app renders itself. To show one of the phone's own toasts, call `message`. */
export function Toast({ text, _viewNode }: OverlayProps & { text: string }) {
  const opacity = useFadeOut(() => overlays.hideView(_viewNode))
  return (
    <View style={styles.place} pointerEvents="none">
      <Animated.View style={[styles.box, { opacity }]}>
        <Text style={styles.text}>{text}</Text>
      </Animated.View>
    </View>
  )
}

const { width, height } = common.size

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: height * 0.1, left: width * 0.1, width: width * 0.8, alignItems: 'center' },
  box: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: 5, backgroundColor: 'rgba(42,45,47,1)' },
  text: { color: '#fff', fontSize: 12, textAlign: 'center' },
})
