import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

/** A heading behind a short upright bar. */
export const MarkedSectionTitle = ({ title, style }: { title: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    <View style={styles.mark} />
    <Text style={styles.title}>{title}</Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 20, marginHorizontal: 10, overflow: 'hidden' },
  mark: { width: 3, height: 14, backgroundColor: '#000' },
  title: { marginLeft: 5, fontSize: 14, color: common.color.defaultFontColor },
})
