import { StyleSheet, type TextInputProps } from 'react-native'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'

export const FormInput = ({ style, ...input }: TextInputProps) => (
  <TextInput
    placeholderTextColor={common.color.placeholderTextColor}
    style={[styles.field, input.multiline && styles.area, style]}
    {...input}
  />
)

const styles = StyleSheet.create({
  field: {
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 4,
    fontSize: 14,
    color: common.color.defaultFontColor,
    backgroundColor: common.color.backgroundColor,
  },
  area: { height: 140, paddingVertical: 12, lineHeight: 22 },
})
