import { ScrollView, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { keepFocusProps } from '@/platform/keepFocusProps'

interface ChipBarProps {
  itemsData: Iterable<string>
  onSelect(chip: string): void
  /** Whether the chips wrap onto several lines. Otherwise they are in one line that scrolls horizontally. */
  adjust?: boolean
  style?: StyleProp<ViewStyle>
}

/** Suggestions for the focused text field. Tapping one doesn't take the focus from the field. */
export const ChipBar = ({ itemsData, onSelect, adjust, style }: ChipBarProps) => (
  <View {...keepFocusProps} style={[adjust ? styles.lines : styles.strip, style]}>
    <ScrollView
      horizontal={!adjust}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={[styles.chips, adjust && styles.wrapped]}
    >
      {[...new Set(itemsData)].filter(Boolean).map((chip) => (
        <TouchableOpacity
          key={chip}
          accessibilityRole="button"
          style={[styles.chip, adjust && styles.wideChip]}
          onPress={() => onSelect(chip)}
        >
          <Text style={styles.text}>{chip}</Text>
        </TouchableOpacity>
      ))}
    </ScrollView>
  </View>
)

const hairlineWidth = 1 / common.pixelRatio

const styles = StyleSheet.create({
  strip: { height: 50, borderTopWidth: hairlineWidth, borderTopColor: '#DCDCDC', backgroundColor: '#fff' },
  /** Room for three and a half lines: the cut-off line shows that there is more to scroll to. */
  lines: { maxHeight: 172 },
  chips: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 15 },
  wrapped: { flexWrap: 'wrap', paddingVertical: 8 },
  chip: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: hairlineWidth,
    borderColor: '#DCDCDC',
    borderRadius: 4,
  },
  wideChip: { height: 40, borderColor: '#000', borderRadius: 18, backgroundColor: '#FFD959' },
  text: { fontSize: 14, color: '#313131' },
})
