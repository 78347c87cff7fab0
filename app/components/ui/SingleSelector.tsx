import type { List } from 'immutable'
import { useState } from 'react'
import { Animated, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { supportsNativeDriver } from '@/platform/nativeDriver'

type RadioItem = Immutable<{ title: string; detail: string }>

interface SelectorProps<Item> {
  itemsData: List<Item>
  selectedIndex?: number
  /** Called when the user selects an item. The parent must then update `selectedIndex`. */
  onChange?(item: Item, index: number): void
  style?: StyleProp<ViewStyle>
}

type SingleSelectorProps = ({ circle?: false } & SelectorProps<string>) | ({ circle: true } & SelectorProps<RadioItem>)

/** Lets the user select one of several texts or, with `circle`, one of several radio buttons with a description. */
export const SingleSelector = (props: SingleSelectorProps) =>
  props.circle ? <RadioRows {...props} /> : <TextChips {...props} />

const TextChips = ({ itemsData, selectedIndex, onChange, style }: SelectorProps<string>) => (
  <View style={[styles.column, style]}>
    {itemsData.map((word, index) => (
      <TouchableOpacity key={index} style={[styles.entry, styles.chip]} onPress={() => onChange?.(word, index)}>
        <View style={index === selectedIndex && styles.selected}>
          <Text style={styles.word}>{word}</Text>
        </View>
      </TouchableOpacity>
    ))}
  </View>
)

/** Final scale of the dot in a radio button, which grows from 0 when the row is tapped. */
const SELECTED_DOT_SCALE = 1.6

function RadioRows({ itemsData, selectedIndex, onChange, style }: SelectorProps<RadioItem>) {
  const [scale] = useState(() => new Animated.Value(1))
  const choose = (item: RadioItem, index: number) => {
    onChange?.(item, index)
    scale.setValue(0)
    Animated.spring(scale, { toValue: SELECTED_DOT_SCALE, useNativeDriver: supportsNativeDriver }).start()
  }
  return (
    <View style={[styles.column, styles.rows, style]}>
      {itemsData.map((item, index) => (
        <View key={index}>
          <TouchableOpacity style={styles.entry} onPress={() => choose(item, index)}>
            <View style={styles.row}>
              <View style={styles.ring}>
                {/* Every row has a dot, hidden by opacity if the row isn't selected: an Animated.Value stops animating
                    when the last view attached to it unmounts. */}
                <Animated.View
                  style={[styles.dot, { opacity: index === selectedIndex ? 1 : 0, transform: [{ scale }] }]}
                />
              </View>
              <Text style={styles.title}>{item.get('title')}</Text>
            </View>
            <Text style={styles.detail}>{item.get('detail')}</Text>
          </TouchableOpacity>
          {index === 0 && <View style={styles.divider} />}
        </View>
      ))}
    </View>
  )
}

const { defaultFontColor, themeColor, lightgrayBorderColor, lightgrayFontColor } = common.color

const styles = StyleSheet.create({
  column: { flexWrap: 'wrap' },
  rows: { alignContent: 'stretch' },
  entry: { marginLeft: 13, marginTop: 15 },
  chip: { width: 100, height: 46, alignItems: 'center', justifyContent: 'center' },
  selected: {
    width: 50,
    height: 30,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#EEEDEB',
  },
  word: { fontSize: 14, color: defaultFontColor },
  row: { flexDirection: 'row', alignItems: 'center' },
  ring: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 0.5,
    borderColor: lightgrayBorderColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: themeColor },
  title: { marginLeft: 10, fontSize: 14, color: defaultFontColor },
  detail: { marginLeft: 28, fontSize: 12, color: lightgrayFontColor },
  divider: { marginTop: 15, marginHorizontal: 30, height: 0.5, backgroundColor: lightgrayBorderColor },
})
