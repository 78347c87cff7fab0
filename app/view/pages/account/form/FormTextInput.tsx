import { StyleSheet, type TextInputProps } from 'react-native'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'

export const FormTextInput = ({ style, ...props }: TextInputProps & React.RefAttributes<TextInput>) => (
  <TextInput
    placeholderTextColor={common.color.placeholderTextColor}
    underlineColorAndroid="transparent"
    {...props}
    style={[styles.input, style]}
  />
)

const styles = StyleSheet.create({
  input: {
    height: 46,
    marginTop: 1,
    paddingVertical: 0,
    paddingLeft: 20,
    paddingRight: 10,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 14,
    color: common.color.defaultFontColor,
    backgroundColor: '#EEEDEB',
  },
})
