import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'

/** Opacity of the white bar that hides the picture behind a header as the user scrolls down, from 0 to 1. */
export type BarOpacity = Animated.Value | Animated.AnimatedInterpolation<number>

/** From this opacity of the bar on, the icons in the header must contrast with the bar instead of the picture. */
export const BAR_VISIBLE_OPACITY = 0.1

const SHADE_COLORS = ['rgba(0,0,0,0.25)', 'rgba(0,0,0,0.125)', 'rgba(0,0,0,0)'] as const

const getFadeOutStyle = (progress: BarOpacity, opacity: number) => ({
  opacity: progress.interpolate({
    inputRange: [0, BAR_VISIBLE_OPACITY],
    outputRange: [opacity, 0],
    extrapolate: 'clamp',
  }),
})

/** A gradient that darkens the picture behind a header, so that white icons are readable. */
export const HeaderShade = ({ progress }: { progress: BarOpacity }) => (
  <Animated.View style={[StyleSheet.absoluteFill, getFadeOutStyle(progress, 1)]} pointerEvents="none">
    <LinearGradient style={StyleSheet.absoluteFill} colors={SHADE_COLORS} />
  </Animated.View>
)

interface TintedHeaderContentProps {
  progress: BarOpacity
  /** Color of the children when the bar is opaque. */
  color?: string
  children(color: string): ReactNode
}

/**
 * Renders an icon or a text of the header: in white with a shadow while the picture is behind it, and in `color` when
 * the white bar hides the picture.
 */
export const TintedHeaderContent = ({ progress, color = colors.black31, children }: TintedHeaderContentProps) => (
  <View>
    <Animated.View style={[styles.shadow, getFadeOutStyle(progress, 0.3)]}>{children('#000')}</Animated.View>
    {children('#fff')}
    <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress }]}>{children(color)}</Animated.View>
  </View>
)

const styles = StyleSheet.create({ shadow: { position: 'absolute', left: 1, top: 1, right: -1 } })
