import { Pressable, StyleSheet, View } from 'react-native'
import { useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface QuestionInputBarProps {
  /** Name of the draft that contains the question until it's sent. */
  draftName: string
  /** Resolves to true if the question was saved. */
  ask(title: string): Promise<boolean>
}

/** Input bar to ask a question that has only a title, without a description. */
export function QuestionInputBar({ draftName: name, ask }: QuestionInputBarProps) {
  const [text, setText, draft] = useDraft(name, '')
  const isBlank = !text.trim()
  const [submit, isAsking] = useOneAtATime(async () => {
    if (!isBlank) await draft.send(ask)
  })
  return (
    <View style={styles.bar}>
      <TextInput
        style={styles.input}
        placeholder="这里输入提问内容"
        placeholderTextColor="#999"
        returnKeyType="send"
        returnKeyLabel="发送"
        readOnly={isAsking}
        value={text}
        onChangeText={setText}
        onSubmitEditing={submit}
      />
      <Pressable accessibilityRole="button" style={styles.button} disabled={isBlank} onPress={submit}>
        <Text style={[styles.title, isBlank && styles.inactive]}>发布</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(98) + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    paddingLeft: rpx(30),
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: colors.grayB,
    backgroundColor: '#fff',
  },
  input: {
    width: rpx(590),
    height: rpx(72),
    paddingVertical: 0,
    paddingHorizontal: rpx(24),
    borderRadius: rpx(36),
    fontSize: rpx(28),
    color: colors.black31,
    backgroundColor: common.color.backgroundColor,
  },
  button: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: rpx(30), fontWeight: 'bold', color: colors.orangeB },
  inactive: { color: '#999' },
})
