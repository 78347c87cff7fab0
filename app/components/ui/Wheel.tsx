import { memo, useState } from 'react'
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface WheelProps {
  label: string
  /** The first and the last entry: whole numbers, and without `to` there is no end. */
  from?: number
  to?: number
  /** The entry at which the wheel opens. */
  start: number
  toText(entry: number): string
  /** Gets the entry that has come into the middle. */
  onChange(entry: number): void
  style?: StyleProp<ViewStyle>
}

const ROW = rpx(77)
export const WHEEL_HEIGHT = rpx(321)
/** Where the chosen row stands. */
const MIDDLE = (WHEEL_HEIGHT - ROW) / 2
/** So many entries follow the chosen one: more than a hard fling passes. */
const AHEAD = 50

/** Chooses one of many entries in a row by turning a wheel. */
export function Wheel({ label, from = 0, to = Infinity, start, toText, onChange, style }: WheelProps) {
  const [first] = useState(start - from)
  const [chosen, setChosen] = useState(first)
  const [farthest, setFarthest] = useState(first)

  const turn = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.max(0, Math.round(nativeEvent.contentOffset.y / ROW))
    if (index === chosen) return
    setChosen(index)
    setFarthest(Math.max(farthest, index))
    onChange(from + index)
  }

  return (
    <View style={[styles.wheel, style]}>
      <FlatList
        accessibilityLabel={label}
        data={Array.from({ length: Math.min(farthest + AHEAD, to - from + 1) }, (_, index) => index)}
        extraData={chosen}
        keyExtractor={String}
        renderItem={({ item }) => <Entry text={toText(from + item)} isChosen={item === chosen} />}
        getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
        initialScrollIndex={first}
        showsVerticalScrollIndicator={false}
        // A browser snaps by pages, and takes each row for one.
        pagingEnabled
        snapToInterval={ROW}
        decelerationRate="fast"
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={turn}
      />
      <View pointerEvents="none" style={styles.band} />
    </View>
  )
}

const Entry = memo(({ text, isChosen }: { text: string; isChosen: boolean }) => (
  <View style={styles.row}>
    <Text style={[styles.text, isChosen && styles.chosen]}>{text}</Text>
  </View>
))

const line = { borderColor: colors.grayB, borderWidth: 1 / common.pixelRatio }

const styles = StyleSheet.create({
  wheel: { flex: 1, height: WHEEL_HEIGHT },
  content: { paddingBottom: MIDDLE * 2 },
  // The list begins at the top, as snapping wants it; each row is drawn where the chosen one stands.
  row: { top: MIDDLE, height: ROW, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: rpx(34), color: colors.black31, opacity: 0.2 },
  chosen: { fontSize: rpx(38), fontWeight: 'bold', opacity: 1 },
  band: {
    position: 'absolute',
    top: MIDDLE,
    left: 0,
    right: 0,
    height: ROW,
    borderTopWidth: line.borderWidth,
    borderBottomWidth: line.borderWidth,
    borderColor: line.borderColor,
  },
})
