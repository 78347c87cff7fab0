import { memo, useState } from 'react'
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { roundOff } from './amounts'

interface NumberWheelProps {
  label: string
  /** The wheel offers 0, `step`, twice `step` and so on, and opens at the entry nearest to this. */
  start: number
  step: number
  unit: string
  /** Gets the entry that has come into the middle. Until the wheel is turned `start` holds, as it is. */
  onChange(value: number): void
}

const ROW = rpx(77)
export const WHEEL_HEIGHT = rpx(321)
/** Where the chosen row stands. */
const MIDDLE = (WHEEL_HEIGHT - ROW) / 2
/** So many entries follow the chosen one: more than a hard fling passes. */
const AHEAD = 50

/** Chooses a number by turning a wheel, which has no end. */
export function NumberWheel({ label, start, step, unit, onChange }: NumberWheelProps) {
  const [first] = useState(() => Math.round(start / step))
  const [chosen, setChosen] = useState(first)
  const [farthest, setFarthest] = useState(first)

  const turn = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.max(0, Math.round(nativeEvent.contentOffset.y / ROW))
    if (index === chosen) return
    setChosen(index)
    setFarthest(Math.max(farthest, index))
    onChange(roundOff(index * step))
  }

  return (
    <View style={styles.wheel}>
      <FlatList
        accessibilityLabel={label}
        data={Array.from({ length: farthest + AHEAD }, (_, index) => index)}
        extraData={chosen}
        keyExtractor={String}
        renderItem={({ item }) => (
          <Entry text={`${Number((item * step).toFixed(1))}${unit}`} isChosen={item === chosen} />
        )}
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
