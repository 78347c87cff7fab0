import { ScrollView, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { keepsFocus } from '@/platform/keepsFocus'

interface ChipBarProps {
  itemsData: Iterable<string>
  onSelect(chip: string): void
  /** The chips take as many lines as they need; else they lie in a strip. */
  adjust?: boolean
  style?: StyleProp<ViewStyle>
}

/** Offers words for the field in use, which keeps the focus. */
export function ChipBar({ itemsData, onSelect, adjust, style }: ChipBarProps) {
  const chips = [...new Set(itemsData)].filter(Boolean).map((chip) => (
    <TouchableOpacity
      key={chip}
      accessibilityRole="button"
      style={[styles.chip, adjust && styles.wideChip]}
      onPress={() => onSelect(chip)}
    >
      <Text style={styles.text}>{chip}</Text>
    </TouchableOpacity>
  ))
  if (adjust) {
    return (
      <View {...keepsFocus} style={[styles.lines, style]}>
        {chips}
      </View>
    )
  }
  return (
    <View {...keepsFocus} style={[styles.strip, style]}>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.row}
      >
        {chips}
      </ScrollView>
    </View>
  )
}

const hairline = 1 / common.pixelRatio

const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 15 },
  strip: { height: 50, borderTopWidth: hairline, borderTopColor: '#DCDCDC', backgroundColor: '#fff' },
  row: { alignItems: 'center', gap: 8, paddingHorizontal: 15 },
  chip: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: hairline,
    borderColor: '#DCDCDC',
    borderRadius: 4,
  },
  wideChip: { height: 40, borderColor: '#000', borderRadius: 18, backgroundColor: '#FFD959' },
  text: { fontSize: 14, color: '#313131' },
})
