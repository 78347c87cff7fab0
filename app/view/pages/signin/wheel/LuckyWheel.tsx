import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { nativeDriver } from '@/platform/nativeDriver'
import { ownLayer } from '@/platform/ownLayer'
import { SignTaskType } from '@/view/shared/signinTypes'
import { signPicture } from '../signPicture'

/** The outcomes by their place on the wheel, clockwise from the top. The ninth place is for all others: nothing won. */
const places: number[][] = [
  [SignTaskType.prize5000],
  [SignTaskType.reward],
  [SignTaskType.dish, 3, 6, 11],
  [SignTaskType.prize88],
  [SignTaskType.like],
  [SignTaskType.share],
  [SignTaskType.prize1000],
  [SignTaskType.follow],
]
const PLACE_COUNT = 9
const TURN_TIME = 3000

export interface LuckyWheelHandle {
  /** Turns the wheel to what was drawn. Resolves when it stands still. */
  start(type: number): Promise<void>
}

interface LuckyWheelProps {
  /** The user can draw now. */
  active: boolean
  text: ReactNode
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<LuckyWheelHandle>
}

export function LuckyWheel({ active, text, onPress, style, ref }: LuckyWheelProps) {
  const [turns] = useState(() => new Animated.Value(0))
  /** Where the wheel stands: a part of a turn. */
  const rest = useRef(0)

  const start = (type: number) => {
    const index = places.findIndex((types) => types.includes(type))
    turns.setValue(rest.current % 1)
    rest.current = 1 - (index < 0 ? places.length : index) / PLACE_COUNT
    return new Promise<void>((resolve) => {
      Animated.timing(turns, {
        toValue: 3 + rest.current,
        duration: TURN_TIME,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: nativeDriver,
        // Else the lists of all screens would wait for the end before they draw further rows.
        isInteraction: false,
      }).start(() => resolve())
    })
  }
  useImperativeHandle(ref, () => ({ start }))

  const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <ScaleImage image={signPicture('frame', 670, 802)} width={rpx(670)} style={[styles.frame, style]}>
      <Animated.View testID="wheel" style={[styles.wheel, ownLayer, { transform: [{ rotate }] }]}>
        <SignedImage source={{ uri: signPicture('wheel', 580) }} style={styles.picture} />
      </Animated.View>
      <Pressable accessibilityRole="button" accessibilityLabel="抽奖" style={styles.button} onPress={onPress}>
        <SignedImage source={{ uri: signPicture(active ? 'draw' : 'drawn', 138, 168) }} style={styles.pointer} />
      </Pressable>
      <Text style={styles.text}>{text}</Text>
    </ScaleImage>
  )
}

const styles = StyleSheet.create({
  frame: { backgroundColor: 'transparent' },
  wheel: { position: 'absolute', top: rpx(90), left: rpx(45), width: rpx(580), height: rpx(580) },
  picture: { width: '100%', height: '100%' },
  button: {
    position: 'absolute',
    top: rpx(265),
    left: rpx(235),
    width: rpx(200),
    height: rpx(200),
    alignItems: 'center',
    justifyContent: 'center',
  },
  pointer: { width: rpx(138), height: rpx(168) },
  text: {
    position: 'absolute',
    bottom: rpx(20),
    left: 0,
    right: 0,
    fontSize: rpx(30),
    lineHeight: rpx(40),
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#6F2712',
  },
})
