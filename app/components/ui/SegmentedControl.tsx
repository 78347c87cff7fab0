import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface SegmentedControlProps {
  titles: readonly [string, string]
  selectedIndex: number
  onChange(index: number): void
  style?: StyleProp<ViewStyle>
}

/** A segmented control with two options, such as "月榜" (monthly) and "总榜" (overall). */
export const SegmentedControl = ({ titles, selectedIndex, onChange, style }: SegmentedControlProps) => (
  <View style={[styles.frame, style]}>
    {titles.map((title, index) => (
      <Pressable
        key={title}
        accessibilityRole="tab"
        aria-selected={index === selectedIndex}
        style={[styles.part, index === selectedIndex && styles.selected]}
        onPress={() => onChange(index)}
      >
        <Text style={[styles.title, index === selectedIndex && styles.selectedTitle]}>{title}</Text>
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    width: rpx(200),
    height: rpx(50),
    borderRadius: rpx(25),
    borderWidth: 1,
    borderColor: colors.orangeA,
    overflow: 'hidden',
  },
  part: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: colors.orangeA },
  title: { fontSize: rpx(24), color: colors.orangeA },
  selectedTitle: { color: '#fff' },
})
