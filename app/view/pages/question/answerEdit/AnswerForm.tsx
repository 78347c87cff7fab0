import { StyleSheet, View } from 'react-native'
import { KeyboardSpacer } from '@/components/ui/KeyboardSpacer'
import { NavBar } from '@/components/ui/NavBar'
import { useSubmitPost } from '@/components/ui/useSubmitPost'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { TextInput } from '@/core/style/TextInput'
import { confirmAndPublish } from '../confirmAndPublish'

interface AnswerFormProps {
  text: string
  onChange(text: string): void
  /** Resolves to true if the answer was saved. */
  submit(): Promise<boolean>
  /** Called when the user taps the cancel button. By default, the button goes back one screen. */
  cancel?(): void
}

const PUBLISH_CONFIRMATION_TEXTS = {
  text: '为维护”问答板块“的良好秩序，请确定您提交的答案，已认真帮助这位Tovli解答了疑惑！',
  warning: '“进来看看”“我不知道”等灌水答案，可能面临系统封号风险',
}

/**
 * Full-screen form to write or edit an answer. Before it's published, the user has to confirm the rules for answers.
 */
export function AnswerForm({ text, onChange, submit, cancel }: AnswerFormProps) {
  const isBlank = !text.trim()
  const post = useSubmitPost({ send: submit })
  const publish = () => (isBlank ? undefined : confirmAndPublish(PUBLISH_CONFIRMATION_TEXTS, post))
  return (
    <View style={styles.page}>
      <NavBar
        left={{ title: '取消', titleStyle: styles.cancel, onPress: cancel }}
        right={{ title: '发布', titleStyle: [styles.publish, isBlank && styles.inactive], onPress: publish }}
        style={styles.bar}
      />
      <TextInput
        style={styles.input}
        multiline
        autoFocus
        blurOnSubmit
        returnKeyLabel="发布"
        placeholder="回答Ta的问题"
        placeholderTextColor="#999"
        value={text}
        onChangeText={onChange}
        onSubmitEditing={publish}
      />
      <KeyboardSpacer />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  bar: { borderBottomWidth: 1 / common.pixelRatio, borderBottomColor: '#d8d8d8' },
  cancel: { fontWeight: 'bold' },
  publish: { fontWeight: 'bold', color: colors.orangeB },
  inactive: { color: '#999' },
  input: {
    flex: 1,
    padding: rpx(40),
    fontSize: rpx(30),
    lineHeight: rpx(42),
    color: colors.black31,
  },
})
