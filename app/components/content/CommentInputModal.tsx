import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { SlideModal } from '@/components/ui/SlideModal'
import { type Unsent, useSheetText } from '@/core/sending/useSheetText'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface SheetProps {
  title: string
  /** What becomes of a text that the back button leaves behind. */
  unsent: Unsent
  /** What the input holds when the sheet opens, if there is no draft. */
  text?: string
  placeholder?: string
  /** Sends the text, which can't be changed until the promise settles. Resolves to whether it is sent. */
  confirm(text: string): Promise<boolean>
  /** Closes the sheet. */
  cancel(): void
}

/** A sheet for writing a comment or another longer text. Its owner closes it. */
export function CommentInputModal({ visible, ...sheet }: SheetProps & { visible: boolean }) {
  const draftName = useId()
  return (
    <SlideModal visible={visible} onDismiss={() => visible && sheet.cancel()}>
      <Sheet {...sheet} draftName={draftName} />
    </SlideModal>
  )
}

function Sheet({
  title,
  unsent,
  text = '',
  placeholder,
  confirm,
  cancel,
  draftName,
}: SheetProps & { draftName: string }) {
  const [typed, setTyped, draft] = useSheetText(unsent, text, cancel, draftName)
  const [send, isSending] = useOneAtATime(() => draft.send(confirm))
  const giveUp = () => {
    draft.giveUp()
    cancel()
  }

  return (
    <View style={styles.sheet}>
      <NavBar
        title={title}
        left={{ title: '取消', titleStyle: styles.button, onPress: giveUp }}
        right={{ title: '确定', titleStyle: styles.button, onPress: () => send() }}
        style={styles.bar}
      />
      <TextInput
        autoFocus
        multiline
        readOnly={isSending}
        style={styles.input}
        value={typed}
        onChangeText={setTyped}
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
  input: { flex: 1, padding: 15, fontSize: 16, color: colors.black31 },
})
