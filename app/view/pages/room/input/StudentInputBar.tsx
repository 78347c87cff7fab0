import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { studentMessageTypes } from '../messageList'
import { AutoGrowTextInput } from './AutoGrowTextInput'

interface StudentInputBarProps {
  /** Name under which unsent text is stored. */
  draftName: string
  /** Returns false if there is no connection. The text then stays in the field. */
  send(post: { type: number; text: string }): boolean
}

const MAX_TEXT_LENGTH = 64

/** The input bar of the discussion wall, where students post comments and questions during a live lesson. */
export function StudentInputBar({ draftName, send }: StudentInputBarProps) {
  const [text, setText] = useDraft(draftName, '')
  const [isQuestion, setQuestion] = useState(false)
  const change = (next: string) => (next.length > MAX_TEXT_LENGTH ? message('你输入的内容太长') : setText(next))
  const submit = () => {
    if (!text.trim()) return message('请输入内容')
    const type = isQuestion ? studentMessageTypes.question : studentMessageTypes.comment
    if (send({ type, text })) setText('')
  }
  return (
    <View style={styles.bar}>
      <AutoGrowTextInput value={text} onChangeText={change} onSend={submit} />
      <TouchableOpacity
        accessibilityRole="switch"
        aria-checked={isQuestion}
        style={styles.toggle}
        onPress={() => setQuestion(!isQuestion)}
      >
        <View style={[styles.circle, isQuestion && styles.green]} />
        <Text>提问</Text>
      </TouchableOpacity>
      <TouchableOpacity onPress={submit}>
        <Text style={styles.send}>发送</Text>
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 49 + common.bottomSpace,
    paddingTop: 6,
    paddingBottom: 6 + common.bottomSpace,
    paddingHorizontal: 12,
    backgroundColor: '#fff',
  },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  circle: { width: 14, height: 14, borderWidth: 1, borderColor: '#999', borderRadius: 7 },
  green: { borderColor: '#7ED321', backgroundColor: '#7ED321' },
  send: { color: common.color.blueColor },
})
