import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'

export interface CenterOverlayProps extends OverlayProps {
  /** Renders the box without its white background. */
  transparent?: boolean
  /** Style of the box. It must set the width. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Dims the screen and shows a box in its center. */
export const CenterOverlay = ({ transparent, style, children, _viewNode }: CenterOverlayProps) => (
  <View style={styles.layer}>
    <Pressable style={StyleSheet.absoluteFill} onPress={() => overlays.hideView(_viewNode)} />
    <View style={[styles.box, !transparent && styles.ground, style]}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.4),
  box: { borderRadius: 4 },
  ground: { backgroundColor: '#fff' },
})
