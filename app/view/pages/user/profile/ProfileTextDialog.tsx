import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { FormPanel } from '@/components/ui/FormPanel'
import { useSaving } from '@/components/ui/useSaving'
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
  /** Resolves to whether the text was taken. Otherwise the user has read why, and the dialog stays. */
  confirm(text: string): Promise<boolean>
  close(): void
}

/** Edits one text of the profile over the whole page. */
export function ProfileTextDialog(props: ProfileTextDialogProps) {
  const { title, value = '', maxLength, multiline, tip, confirm, close } = props
  // While a text is being saved, the profile shows it already.
  const [former, setFormer] = useState(value)
  const [text, setText] = useState(value)
  const send = async (sent: string) => {
    const isSaved = await confirm(sent)
    if (isSaved) setFormer(sent)
    return isSaved
  }
  const save = useSaving(text, send, close)
  return (
    <FormPanel title={title} isChanged={text !== former} close={close}>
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
    </FormPanel>
  )
}

const styles = StyleSheet.create({
  input: { margin: 15, fontSize: 16, lineHeight: 24, color: colors.blackA },
  line: { height: 40, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: common.color.lightgrayBorderColor },
  area: { height: 150 },
  tip: { margin: 15, fontSize: 13, color: common.color.lightgrayFontColor },
})
