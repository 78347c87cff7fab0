import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { SlideModal } from '@/components/ui/SlideModal'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'

interface SheetProps {
  title: string
  /** What the input holds when the sheet opens. */
  text?: string
  placeholder?: string
  confirm?(text: string): void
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

/** A second press within this time is taken for a part of the first. */
const CONFIRM_INTERVAL = 1500

function Sheet({ title, text = '', placeholder, confirm, cancel, onChange }: SheetProps) {
  const [typed, setTyped] = useState(text)
  const lastConfirm = useRef(0)

  const type = (value: string) => {
    setTyped(value)
    onChange?.(value)
  }
  const press = () => {
    if (Date.now() - lastConfirm.current < CONFIRM_INTERVAL) return
    lastConfirm.current = Date.now()
    confirm?.(typed)
  }

  return (
    <View style={styles.sheet}>
      <NavBar
        title={title}
        left={{ title: '取消', titleStyle: styles.button, onPress: cancel }}
        right={{ title: '确定', titleStyle: styles.button, onPress: press }}
        style={styles.bar}
      />
      <TextInput
        autoFocus
        multiline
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
