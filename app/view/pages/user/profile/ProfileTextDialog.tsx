import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { FullScreenForm } from '@/components/ui/FullScreenForm'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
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
  // Don't compare with `value`: it changes as soon as saving starts, and saving may fail.
  const [formerText] = useState(value)
  const [text, setText, draft] = useSheetDraft(undefined, formerText, {
    close,
    isChanged: (typed) => typed !== formerText,
  })
  const save = async () => {
    if (await draft.send(confirm)) close()
  }
  return (
    <FullScreenForm title={title} leave={draft.leave}>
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
