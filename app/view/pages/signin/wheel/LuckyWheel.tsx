import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { compositingLayerStyle } from '@/platform/compositingLayerStyle'
import { supportsNativeDriver } from '@/platform/nativeDriver'
import { SignTaskType } from '@/view/shared/signinTypes'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'

/**
 * The types of results for each segment of the wheel, clockwise from the top. The ninth segment is missing here: it
 * stands for all other types, and means that the user has won nothing.
 */
const resultTypesBySegment: number[][] = [
  [SignTaskType.prize5000],
  [SignTaskType.reward],
  [SignTaskType.dish, 3, 6, 11],
  [SignTaskType.prize88],
  [SignTaskType.like],
  [SignTaskType.share],
  [SignTaskType.prize1000],
  [SignTaskType.follow],
]
const SEGMENT_COUNT = 9
const SPIN_DURATION_MS = 3000

export interface LuckyWheelHandle {
  /** Spins the wheel until the segment for this type of result is at the top. Resolves when the wheel has stopped. */
  start(type: number): Promise<void>
}

interface LuckyWheelProps {
  /** Whether the button looks enabled. To actually disable it, leave out `onPress`. */
  active: boolean
  text: ReactNode
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  ref?: Ref<LuckyWheelHandle>
}

export function LuckyWheel({ active, text, onPress, style, ref }: LuckyWheelProps) {
  const [rotation] = useState(() => new Animated.Value(0))
  /** Rotation at which the wheel last stopped, as a fraction of a full turn. */
  const lastRotation = useRef(0)

  const start = (type: number) => {
    const index = resultTypesBySegment.findIndex((types) => types.includes(type))
    rotation.setValue(lastRotation.current % 1)
    lastRotation.current = 1 - (index < 0 ? resultTypesBySegment.length : index) / SEGMENT_COUNT
    return new Promise<void>((resolve) => {
      Animated.timing(rotation, {
        toValue: 3 + lastRotation.current,
        duration: SPIN_DURATION_MS,
        easing: Easing.inOut(Easing.sin),
        useNativeDriver: supportsNativeDriver,
        // By default, an animation keeps the lists on all screens from rendering more rows until it ends.
        isInteraction: false,
      }).start(() => resolve())
    })
  }
  useImperativeHandle(ref, () => ({ start }))

  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <ScaleImage image={getCheckInPictureUrl('frame', 670, 802)} width={rpx(670)} style={[styles.frame, style]}>
      <Animated.View testID="wheel" style={[styles.wheel, compositingLayerStyle, { transform: [{ rotate }] }]}>
        <SignedImage source={{ uri: getCheckInPictureUrl('wheel', 580) }} style={styles.picture} />
      </Animated.View>
      <Pressable accessibilityRole="button" accessibilityLabel="抽奖" style={styles.button} onPress={onPress}>
        <SignedImage
          source={{ uri: getCheckInPictureUrl(active ? 'draw' : 'drawn', 138, 168) }}
          style={styles.pointer}
        />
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
