import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface MarkedSectionTitleProps {
  title: string
  markColor?: string
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** A heading with a short vertical bar on its left. */
export const MarkedSectionTitle = ({ title, markColor = '#000', style, titleStyle }: MarkedSectionTitleProps) => (
  <View style={[styles.row, style]}>
    <View style={[styles.mark, { backgroundColor: markColor }]} />
    <Text style={[styles.title, titleStyle]}>{title}</Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 20, marginHorizontal: 10, overflow: 'hidden' },
  mark: { width: 3, height: 14 },
  title: { marginLeft: 5, fontSize: 14, color: common.color.defaultFontColor },
})
