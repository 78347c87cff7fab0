import { useEffect, useState } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { supportsNativeDriver } from '@/platform/nativeDriver'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import type { BoardLook } from './boardLooks'

interface WishStarProps {
  data: ImmutableActivityEntry
  position: { top: number; left: number }
  look: BoardLook
  onPress(entry: ImmutableActivityEntry): void
}

const FADE_DURATION_MS = 2000
const STAR_ICON_SIZE = 55
const BUBBLE_WIDTH = 100
const BUBBLE_OFFSET = 20
/** Size of a star including its speech bubble. */
export const WISH_STAR_WIDTH = BUBBLE_OFFSET + BUBBLE_WIDTH
export const WISH_STAR_HEIGHT = 92

/** A wish on the board: the author's avatar in a twinkling star, and the text in a speech bubble. */
export function WishStar({ data, position, look, onPress }: WishStarProps) {
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE_DURATION_MS, useNativeDriver: supportsNativeDriver })
    const twinkling = Animated.loop(Animated.sequence([fade(0), fade(1)]))
    twinkling.start()
    return () => twinkling.stop()
  }, [opacity])

  return (
    <Pressable style={[styles.star, position]} onPress={() => onPress(data)}>
      <Animated.View style={[styles.shape, { opacity }]}>
        <SignedImage source={pictures.starIcon} tintColor="#ffe08a" style={StyleSheet.absoluteFill} />
        <RoundImage image={data.get('clientImage')} width={25} />
      </Animated.View>
      <View style={[styles.bubble, { backgroundColor: look.bubbleColor }]}>
        <Text numberOfLines={2} style={[styles.words, { color: look.wordColor }]}>
          {data.get('coverSummary')}
        </Text>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  star: { position: 'absolute' },
  shape: {
    width: STAR_ICON_SIZE,
    height: STAR_ICON_SIZE,
    marginLeft: (BUBBLE_WIDTH - STAR_ICON_SIZE) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: { width: BUBBLE_WIDTH, minHeight: 34, marginTop: -4, marginLeft: BUBBLE_OFFSET, padding: 6, borderRadius: 8 },
  words: { fontSize: 11, lineHeight: 14 },
})
