import { LinearGradient } from 'expo-linear-gradient'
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

interface WheelPickerProps {
  label: string
  /** First and last number on the wheel. Without `to`, the wheel has no end. */
  from?: number
  to?: number
  /** Number that is selected at first. */
  start: number
  toText(entry: number): string
  /** Called with the selected number while the user turns the wheel. */
  onChange(entry: number): void
  style?: StyleProp<ViewStyle>
}

const ROW_HEIGHT = rpx(77)
export const WHEEL_HEIGHT = rpx(321)
/** Distance between the top of the wheel and its selected row, which is in the middle. */
const MIDDLE_ROW_TOP = (WHEEL_HEIGHT - ROW_HEIGHT) / 2
/**
 * Height of the fades at the top and the bottom. They hide the rows that don't fit completely, whose text would be cut
 * off, and let them appear gradually when the wheel turns.
 */
const FADE_HEIGHT = MIDDLE_ROW_TOP - ROW_HEIGHT
const FADE_COLORS = ['#fff', '#fff', '#fff0'] as const
const FADE_LOCATIONS = [0, 0.7, 1] as const
/** Number of entries to render beyond the farthest one that the user has reached: more than a fast fling can pass. */
const ENTRIES_AHEAD = 50

export function WheelPicker({ label, from = 0, to = Infinity, start, toText, onChange, style }: WheelPickerProps) {
  const [first] = useState(start - from)
  const [selectedIndex, setSelectedIndex] = useState(first)
  const [farthestIndex, setFarthest] = useState(first)

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.max(0, Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT))
    if (index === selectedIndex) return
    setSelectedIndex(index)
    setFarthest(Math.max(farthestIndex, index))
    onChange(from + index)
  }

  return (
    <View style={[styles.wheel, style]}>
      <FlatList
        accessibilityLabel={label}
        data={Array.from({ length: Math.min(farthestIndex + ENTRIES_AHEAD, to - from + 1) }, (_, index) => index)}
        extraData={selectedIndex}
        keyExtractor={String}
        renderItem={({ item }) => <WheelCell text={toText(from + item)} isChosen={item === selectedIndex} />}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialScrollIndex={first}
        showsVerticalScrollIndicator={false}
        // Browsers ignore `snapToInterval`. With `pagingEnabled`, they snap to each row.
        pagingEnabled
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={handleScroll}
      />
      <View pointerEvents="none" style={styles.band} />
      {[styles.topFade, styles.bottomFade].map((position, index) => (
        <LinearGradient
          key={index}
          pointerEvents="none"
          colors={FADE_COLORS}
          locations={FADE_LOCATIONS}
          style={[styles.fade, position]}
        />
      ))}
    </View>
  )
}

const WheelCell = memo(({ text, isChosen }: { text: string; isChosen: boolean }) => (
  <View style={styles.row}>
    <Text style={[styles.text, isChosen && styles.chosen]}>{text}</Text>
  </View>
))

const borderStyle = { borderColor: colors.grayB, borderWidth: 1 / common.pixelRatio }

const styles = StyleSheet.create({
  wheel: { flex: 1, height: WHEEL_HEIGHT },
  content: { paddingBottom: MIDDLE_ROW_TOP * 2 },
  // Moves all rows down to the middle. A top padding on the list would break snapping, which counts from the top.
  row: { top: MIDDLE_ROW_TOP, height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: rpx(34), color: colors.black31, opacity: 0.2 },
  chosen: { fontSize: rpx(38), fontWeight: 'bold', opacity: 1 },
  fade: { position: 'absolute', left: 0, right: 0, height: FADE_HEIGHT },
  // One point beyond the edges of the wheel: otherwise a line of the hidden text can remain when heights are rounded.
  topFade: { top: -1 },
  bottomFade: { bottom: -1, transform: [{ rotate: '180deg' }] },
  band: {
    position: 'absolute',
    top: MIDDLE_ROW_TOP,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderTopWidth: borderStyle.borderWidth,
    borderBottomWidth: borderStyle.borderWidth,
    borderColor: borderStyle.borderColor,
  },
})
