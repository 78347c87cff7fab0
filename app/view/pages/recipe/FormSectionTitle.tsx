import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { MarkedSectionTitle } from '@/components/ui/MarkedSectionTitle'
import { colors } from '@/core/style/colors'

export const FormSectionTitle = ({ title, style }: { title: string; style?: StyleProp<ViewStyle> }) => (
  <MarkedSectionTitle
    title={title}
    markColor={colors.orangeA}
    style={[styles.heading, style]}
    titleStyle={styles.title}
  />
)

const styles = StyleSheet.create({
  heading: { marginVertical: 15, marginHorizontal: 15 },
  title: { fontSize: 16, color: colors.black31 },
})
