import { StyleSheet, type TextInputProps, View } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { FormInput } from './FormInput'

/** The text isn't validated until the form is submitted. */
export const PriceInput = ({ unit, ...input }: TextInputProps & { unit: string }) => (
  <View style={styles.row}>
    <FormInput keyboardType="numeric" style={styles.field} {...input} />
    <Text style={styles.unit}>{unit}</Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1 },
  unit: { fontSize: 14, color: common.color.defaultFontColor },
})
