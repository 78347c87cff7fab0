import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { SlideModal } from '@/components/ui/SlideModal'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface SheetProps {
  title: string
  /** What the input holds when the sheet opens. */
  text?: string
  placeholder?: string
  /** Sends the text, which can't be changed until the promise settles. */
  confirm(text: string): Promise<unknown>
  /** Also called when the back button has closed the sheet. */
  cancel(): void
  onChange?(text: string): void
}

/** A sheet for writing a comment or another longer text. Its owner closes it. */
export const CommentInputModal = ({ visible, ...sheet }: SheetProps & { visible: boolean }) => (
  <SlideModal visible={visible} onDismiss={() => visible && sheet.cancel()}>
    <Sheet {...sheet} />
  </SlideModal>
)

function Sheet({ title, text = '', placeholder, confirm, cancel, onChange }: SheetProps) {
  const [typed, setTyped] = useState(text)
  const [send, isSending] = useOneAtATime(() => confirm(typed))

  const type = (value: string) => {
    setTyped(value)
    onChange?.(value)
  }

  return (
    <View style={styles.sheet}>
      <NavBar
        title={title}
        left={{ title: '取消', titleStyle: styles.button, onPress: cancel }}
        right={{ title: '确定', titleStyle: styles.button, onPress: () => send() }}
        style={styles.bar}
      />
      <TextInput
        autoFocus
        multiline
        readOnly={isSending}
        style={styles.input}
        value={typed}
        onChangeText={type}
        placeholder={placeholder}
        placeholderTextColor="#999"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1, paddingBottom: common.bottomSpace, backgroundColor: '#fff' },
  bar: { borderBottomWidth: 1 / common.pixelRatio, borderBottomColor: '#d8d8d8' },
  button: { color: colors.orangeA },
  input: { flex: 1, padding: 15, fontSize: 16, textAlignVertical: 'top', color: colors.black31 },
})
