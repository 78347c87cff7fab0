import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { pictures } from '@/core/style/pictures'
import { supportsNativeDriver } from '@/platform/nativeDriver'

const ROTATION_DURATION_MS = 1000

export interface ProgressHUDProps {
  isVisible: boolean
  /** Has no effect: the spinner always blocks touches. */
  isDismissible?: boolean
  color?: string
  overlayColor?: string
}

/** Loading spinner that covers the whole screen and blocks touches. */
export function ProgressHUD({ isVisible, color = '#000', overlayColor = 'rgba(0, 0, 0, 0)' }: ProgressHUDProps) {
  if (!isVisible) return null
  return (
    <View style={[styles.layer, { backgroundColor: overlayColor }]}>
      <View style={styles.box}>
        <Spinner color={color} />
      </View>
    </View>
  )
}

/** A component of its own, so that the animation runs only while the spinner is visible. */
function Spinner({ color }: { color: string }) {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: ROTATION_DURATION_MS,
        easing: Easing.linear,
        useNativeDriver: supportsNativeDriver,
        isInteraction: false,
      }),
    )
    turning.start()
    return () => turning.stop()
  }, [turn])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Animated.View style={[styles.disc, { backgroundColor: color, transform: [{ rotate }] }]}>
      <Image source={pictures.spinner} style={StyleSheet.absoluteFill} />
      <View style={styles.hole} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 100,
    height: 100,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  disc: { width: 50, height: 50, borderRadius: 25, alignItems: 'center', justifyContent: 'center' },
  hole: { width: 42, height: 42, borderRadius: 21, backgroundColor: '#fff' },
})
