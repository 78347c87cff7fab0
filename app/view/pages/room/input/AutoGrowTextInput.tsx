import { StyleSheet, type TextInputProps, View } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { getSendOnReturnProps } from '@/platform/getSendOnReturnProps'

interface AutoGrowTextInputProps extends TextInputProps {
  value: string
  /** Called when the user presses the return key, which is labeled "send". */
  onSend(): void
}

export const AutoGrowTextInput = ({ value, onSend, ...input }: AutoGrowTextInputProps) => (
  <View style={styles.box}>
    {/* An invisible copy of the text sets the height: some platforms don't report the height of a field's text. */}
    <Text style={[styles.text, styles.mirror]}>{`${value} `}</Text>
    <TextInput
      placeholderTextColor={common.color.placeholderTextColor}
      {...input}
      style={[styles.text, styles.input]}
      multiline
      returnKeyType="send"
      value={value}
      {...getSendOnReturnProps(onSend)}
    />
  </View>
)

const styles = StyleSheet.create({
  box: { flex: 1, minHeight: 36, maxHeight: 120, borderRadius: 4, backgroundColor: '#f2f2f2', overflow: 'hidden' },
  text: { paddingVertical: 8, paddingHorizontal: 10, fontSize: 14, lineHeight: 20 },
  mirror: { opacity: 0 },
  input: { ...StyleSheet.absoluteFill },
})
