/*
 * Covers the screen with a dark layer that closes on a tap. The children lie inside the pressable
 * layer, so tapping one that doesn't handle touches closes it too.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'

export interface DimOverlayProps extends OverlayProps {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Dims the screen. The children aren't centered: they must position themselves. */
export function DimOverlay({ onPress, style, children, _viewNode }: DimOverlayProps) {
  // Asks for the layer to be hidden before `onPress` runs.
  const press = () => {
    overlays.hideView(_viewNode)
    onPress?.()
  }
  return (
    <Pressable style={[styles.layer, style]} onPress={press}>
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
})
