import { useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { message } from '@/core/dialog/message'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { AutoGrowTextInput } from './AutoGrowTextInput'
import { TalkButton } from './TalkButton'

interface TeacherInputBarProps {
  /** Gives false when there is no connection: the text then stays. */
  send(post: { textType: number; text: string }): boolean
  openMaterials(): void
}

/** Where teachers write and speak to the room. */
export function TeacherInputBar({ send, openMaterials }: TeacherInputBarProps) {
  const [isWriting, setWriting] = useState(false)
  const [text, setText] = useState('')

  const submit = () => {
    if (!text.trim()) return message('请输入内容')
    if (send({ textType: 1, text })) setText('')
  }

  return (
    <View style={styles.bar}>
      <TouchableOpacity
        accessibilityLabel={isWriting ? '语音' : '键盘'}
        style={styles.round}
        onPress={() => setWriting(!isWriting)}
      >
        <SignedImage source={isWriting ? pictures.microphoneIcon : images.navigation.edit} style={styles.icon} />
      </TouchableOpacity>
      {isWriting ? (
        <AutoGrowTextInput placeholder="来说点什么吧..." value={text} onChangeText={setText} onSend={submit} />
      ) : (
        <TalkButton send={send} />
      )}
      {text && isWriting ? (
        <TouchableOpacity style={styles.send} onPress={submit}>
          <Text style={styles.white}>发送</Text>
        </TouchableOpacity>
      ) : (
        <TouchableOpacity accessibilityLabel="素材库" style={styles.round} onPress={openMaterials}>
          <SignedImage source={pictures.uploadIcon} style={styles.icon} />
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 49 + common.bottomSpace,
    paddingTop: 6,
    paddingBottom: 6 + common.bottomSpace,
    paddingHorizontal: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#ddd',
    backgroundColor: '#fff',
  },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderWidth: 1,
    borderColor: '#999',
    borderRadius: 17,
  },
  icon: { width: 20, height: 20 },
  send: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 35,
    borderRadius: 4,
    backgroundColor: common.color.blueColor,
  },
  white: { color: '#fff' },
})
