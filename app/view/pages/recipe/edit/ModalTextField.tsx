import { useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native'
import { CommentInputModal } from '@/components/content/CommentInputModal'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface ModalTextFieldProps {
  text: string
  placeholder: string
  /** Title of the sheet in which the user edits the text. */
  title: string
  modalPlaceholder: string
  /** Name of the draft that keeps the text until the user confirms it. */
  draftName: string
  /** Called when the user confirms the text. */
  onChange(text: string): void
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A text that opens in a full-screen sheet for editing when the user taps it. */
export function ModalTextField(props: ModalTextFieldProps) {
  const { text, placeholder, title, modalPlaceholder, draftName, onChange, style, textStyle } = props
  const [isOpen, setOpen] = useState(false)
  const confirm = async (typed: string) => {
    onChange(typed)
    setOpen(false)
    return true
  }
  return (
    <TouchableOpacity accessibilityRole="button" style={[styles.field, style]} onPress={() => setOpen(true)}>
      <Text style={[styles.text, textStyle, !text && styles.placeholder]}>{text || placeholder}</Text>
      <CommentInputModal
        visible={isOpen}
        title={title}
        draftName={draftName}
        text={text}
        placeholder={modalPlaceholder}
        confirm={confirm}
        cancel={() => setOpen(false)}
      />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 15, paddingVertical: 10 },
  text: { fontSize: 16, lineHeight: 24, color: colors.black31 },
  placeholder: { color: '#999' },
})
