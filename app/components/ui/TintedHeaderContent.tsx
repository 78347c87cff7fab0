import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'

/** Opacity of the white bar that hides the picture behind a header as the user scrolls down, from 0 to 1. */
export type BarOpacity = Animated.Value | Animated.AnimatedInterpolation<number>

/**
 * Opacities of the bar between which the icons and texts of the header change their color: below, they contrast with the
 * picture, and above, with the bar. The range is short, because halfway they contrast with neither.
 */
export const TINT_RANGE = [0.35, 0.45]

const SHADE_COLORS = ['rgba(0,0,0,0.25)', 'rgba(0,0,0,0.125)', 'rgba(0,0,0,0)'] as const

const getFadeStyle = (progress: BarOpacity, from: number, to: number) => ({
  opacity: progress.interpolate({ inputRange: TINT_RANGE, outputRange: [from, to], extrapolate: 'clamp' }),
})

/** A gradient that darkens the picture behind a header, so that white icons are readable. */
export const HeaderShade = ({ progress }: { progress: BarOpacity }) => (
  <Animated.View style={[StyleSheet.absoluteFill, getFadeStyle(progress, 1, 0)]} pointerEvents="none">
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
    <Animated.View style={[styles.shadow, getFadeStyle(progress, 0.3, 0)]}>{children('#000')}</Animated.View>
    {children('#fff')}
    <Animated.View style={[StyleSheet.absoluteFill, getFadeStyle(progress, 0, 1)]}>{children(color)}</Animated.View>
  </View>
)

const styles = StyleSheet.create({ shadow: { position: 'absolute', left: 1, top: 1, right: -1 } })
