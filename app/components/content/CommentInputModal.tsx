import { StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import { SlideModal } from '@/components/ui/SlideModal'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { TextInput } from '@/core/style/TextInput'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface CommentSheetProps {
  title: string
  /** Name of the draft that keeps the text until it's sent. */
  draftName: string
  /** If the sheet edits a field of a form: the field's text. If there is a draft, the draft is shown instead. */
  text?: string
  placeholder?: string
  /** Sends the text. Resolves to true if it was sent. The input is read-only until the promise settles. */
  confirm(text: string): Promise<boolean>
  /** Called when the user closes the sheet. The parent has to set `visible` to false. */
  cancel(): void
}

/** A sheet for writing a comment or another long text. It doesn't close by itself: the parent controls `visible`. */
export function CommentInputModal({ visible, ...sheet }: CommentSheetProps & { visible: boolean }) {
  return (
    <SlideModal visible={visible} onDismiss={() => visible && sheet.cancel()}>
      <CommentSheet {...sheet} />
    </SlideModal>
  )
}

function CommentSheet({ title, draftName, text, placeholder, confirm, cancel }: CommentSheetProps) {
  const [typed, setTyped, draft] = useSheetDraft(draftName, text ?? '', {
    close: cancel,
    isChanged: text === undefined ? undefined : (latest) => latest !== text,
  })
  const [send, isSending] = useOneAtATime(() => draft.send(confirm))
  return (
    <View style={styles.sheet}>
      <NavBar
        title={title}
        left={{ title: '取消', titleStyle: styles.button, onPress: draft.cancel }}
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
