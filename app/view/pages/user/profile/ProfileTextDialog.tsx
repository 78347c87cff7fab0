import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { FullScreenForm } from '@/components/ui/FullScreenForm'
import { useSaveAndClose } from '@/components/ui/useSaveAndClose'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'

interface ProfileTextDialogProps {
  title: string
  value?: string
  maxLength?: number
  multiline?: boolean
  tip?: string
  /** Saves the text. If that fails, shows an error message and resolves to false, and the dialog stays open. */
  confirm(text: string): Promise<boolean>
  close(): void
}

/** A full-page form for one text of the profile, e.g. the name. */
export function ProfileTextDialog(props: ProfileTextDialogProps) {
  const { title, value = '', maxLength, multiline, tip, confirm, close } = props
  // The last saved text, to recognize unsaved changes. Don't use `value` for this: it changes as soon as saving starts,
  // and saving may fail.
  const [savedText, setSavedText] = useState(value)
  const [text, setText] = useState(value)
  const send = async (sent: string) => {
    const isSaved = await confirm(sent)
    if (isSaved) setSavedText(sent)
    return isSaved
  }
  const save = useSaveAndClose(text, send, close)
  return (
    <FullScreenForm title={title} isChanged={text !== savedText} close={close}>
      <TextInput
        accessibilityLabel={title}
        style={[styles.input, multiline ? styles.area : styles.line]}
        autoFocus
        multiline={multiline}
        maxLength={maxLength}
        value={text}
        onChangeText={setText}
      />
      <FilledButton title="保存" onPress={save} />
      <Text style={styles.tip}>{tip}</Text>
    </FullScreenForm>
  )
}

const styles = StyleSheet.create({
  input: { margin: 15, fontSize: 16, lineHeight: 24, color: colors.blackA },
  line: { height: 40, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: common.color.lightgrayBorderColor },
  area: { height: 150 },
  tip: { margin: 15, fontSize: 13, color: common.color.lightgrayFontColor },
})
