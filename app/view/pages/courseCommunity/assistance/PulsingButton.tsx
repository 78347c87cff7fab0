import { useEffect, useState } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { compositingLayerStyle } from '@/platform/compositingLayerStyle'
import { supportsNativeDriver } from '@/platform/nativeDriver'

interface PulsingButtonProps {
  title: string
  onPress(): void
  style?: StyleProp<ViewStyle>
}

const PULSE_DURATION_MS = 600

export function PulsingButton({ title, onPress, style }: PulsingButtonProps) {
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const animateScale = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: PULSE_DURATION_MS, useNativeDriver: supportsNativeDriver })
    const pulse = Animated.loop(Animated.sequence([animateScale(1.1), animateScale(1)]))
    pulse.start()
    return () => pulse.stop()
  }, [scale])

  return (
    <Animated.View style={[compositingLayerStyle, { transform: [{ scale }] }, style]}>
      <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
        <Text style={styles.title}>{title}</Text>
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  button: {
    width: rpx(576),
    height: rpx(110),
    borderRadius: rpx(55),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFE66B',
  },
  title: { fontSize: rpx(38), fontWeight: 'bold', color: '#AE4A12' },
})
