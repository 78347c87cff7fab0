import { StyleSheet, type TextInputProps, View } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { sendsOnReturn } from '@/platform/sendsOnReturn'

interface AutoGrowTextInputProps extends TextInputProps {
  value: string
  /** Called by the return key, which is named after it. */
  onSend(): void
}

/** A field as high as its text. */
export const AutoGrowTextInput = ({ value, onSend, ...input }: AutoGrowTextInputProps) => (
  <View style={styles.box}>
    {/* The text itself, unseen, gives the height: not every platform tells that of a field's content. */}
    <Text style={[styles.text, styles.mirror]}>{`${value} `}</Text>
    <TextInput
      placeholderTextColor={common.color.placeholderTextColor}
      {...input}
      style={[styles.text, styles.input]}
      multiline
      returnKeyType="send"
      value={value}
      {...sendsOnReturn(onSend)}
    />
  </View>
)

const styles = StyleSheet.create({
  box: { flex: 1, minHeight: 36, maxHeight: 120, borderRadius: 4, backgroundColor: '#f2f2f2', overflow: 'hidden' },
  text: { paddingVertical: 8, paddingHorizontal: 10, fontSize: 14, lineHeight: 20 },
  mirror: { opacity: 0 },
  input: { ...StyleSheet.absoluteFill },
})
