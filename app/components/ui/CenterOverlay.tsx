import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { dimLayer } from '@/core/style/dimLayer'

export interface CenterOverlayProps extends OverlayProps {
  /** The box has no ground of its own. */
  transparent?: boolean
  /** Of the box: callers give its width. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Overlay content in a box in the middle of the dimmed screen. A tap beside the box closes it. */
export const CenterOverlay = ({ transparent, style, children, _viewNode }: CenterOverlayProps) => (
  <View style={styles.layer}>
    <Pressable style={StyleSheet.absoluteFill} onPress={() => overlays.hideView(_viewNode)} />
    <View style={[styles.box, !transparent && styles.ground, style]}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  layer: dimLayer(0.4),
  box: { borderRadius: 4 },
  ground: { backgroundColor: '#fff' },
})
