import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'

/** 0 lies open over the picture, 1 is an opaque bar. */
export type BarProgress = Animated.Value | Animated.AnimatedInterpolation<number>

/** From here on the bar, not the picture, is what the icons stand out from. */
export const BAR_VISIBLE = 0.1

const SHADE = ['rgba(0,0,0,0.25)', 'rgba(0,0,0,0.125)', 'rgba(0,0,0,0)'] as const

/** Gone when the bar is there. */
const untilBar = (progress: BarProgress, opacity: number) => ({
  opacity: progress.interpolate({ inputRange: [0, BAR_VISIBLE], outputRange: [opacity, 0], extrapolate: 'clamp' }),
})

/** Darkens the picture behind a header. */
export const Shade = ({ progress }: { progress: BarProgress }) => (
  <Animated.View style={[StyleSheet.absoluteFill, untilBar(progress, 1)]} pointerEvents="none">
    <LinearGradient style={StyleSheet.absoluteFill} colors={SHADE} />
  </Animated.View>
)

interface OverPictureProps {
  progress: BarProgress
  /** On the bar. */
  color?: string
  children(color: string): ReactNode
}

/** White over the picture, with a shadow for light ones; its colour on the bar fades in above. */
export const OverPicture = ({ progress, color = colors.black31, children }: OverPictureProps) => (
  <View>
    <Animated.View style={[styles.shadow, untilBar(progress, 0.3)]}>{children('#000')}</Animated.View>
    {children('#fff')}
    <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress }]}>{children(color)}</Animated.View>
  </View>
)

const styles = StyleSheet.create({ shadow: { position: 'absolute', left: 1, top: 1, right: -1 } })
