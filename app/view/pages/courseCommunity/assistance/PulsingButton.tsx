import { useEffect, useState } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { nativeDriver } from '@/platform/nativeDriver'
import { ownLayer } from '@/platform/ownLayer'

interface PulsingButtonProps {
  title: string
  onPress(): void
  style?: StyleProp<ViewStyle>
}

const PULSE_TIME = 600

/** A big button that grows and shrinks until somebody taps it. */
export function PulsingButton({ title, onPress, style }: PulsingButtonProps) {
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const grow = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: PULSE_TIME, useNativeDriver: nativeDriver })
    const pulse = Animated.loop(Animated.sequence([grow(1.1), grow(1)]))
    pulse.start()
    return () => pulse.stop()
  }, [scale])

  return (
    <Animated.View style={[ownLayer, { transform: [{ scale }] }, style]}>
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
