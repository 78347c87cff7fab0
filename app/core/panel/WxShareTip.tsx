import { Image } from 'expo-image'
import { useEffect } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'

export interface WxShareTipProps extends OverlayProps {
  text: string
  /** Called when the tip has closed, no matter how. */
  next?: () => void
}

/** Full-screen hint that points to the share button at the top right. */
export function WxShareTip({ text, next, _viewNode }: WxShareTipProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: called only on unmount
  useEffect(() => next, [])

  return (
    <Pressable style={styles.layer} onPress={() => overlays.hideView(_viewNode)}>
      <Image source={images.common.tip} style={styles.pointer} />
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.4)' },
  pointer: { position: 'absolute', top: 64, right: 30, width: 90, height: 80 },
  text: {
    position: 'absolute',
    top: 160,
    right: 30,
    color: '#fff',
    fontSize: 22,
    lineHeight: 30,
    textAlign: 'center',
  },
})
