import { useEffect, useState } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { nativeDriver } from '@/platform/nativeDriver'
import type { ActivityRow } from '@/view/shared/activity'
import type { BoardLook } from './boardLooks'

interface StarProps {
  data: ActivityRow
  position: { top: number; left: number }
  look: BoardLook
  onPress(entry: ActivityRow): void
}

const FADE_TIME = 2000
const SIZE = 55
const BUBBLE_WIDTH = 100
const BUBBLE_SHIFT = 20
/** With its bubble. */
export const STAR_WIDTH = BUBBLE_SHIFT + BUBBLE_WIDTH
export const STAR_HEIGHT = 92

/** A wish with its author in a star that twinkles. */
export function Star({ data, position, look, onPress }: StarProps) {
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADE_TIME, useNativeDriver: nativeDriver })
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
    width: SIZE,
    height: SIZE,
    marginLeft: (BUBBLE_WIDTH - SIZE) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: { width: BUBBLE_WIDTH, minHeight: 34, marginTop: -4, marginLeft: BUBBLE_SHIFT, padding: 6, borderRadius: 8 },
  words: { fontSize: 11, lineHeight: 14 },
})
