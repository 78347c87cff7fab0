import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { SignedImage } from '@/core/image/SignedImage'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { message } from '@/core/util/message'
import { keepsFocus } from '@/platform/keepsFocus'
import type { NewPost } from '../roomActions'
import { AutoGrowTextInput } from './AutoGrowTextInput'
import { TalkButton } from './TalkButton'

export interface TeacherInputBarHandle {
  /** Puts a text back into the field, before what stands there. */
  write(text: string): void
}

interface TeacherInputBarProps {
  ref?: Ref<TeacherInputBarHandle>
  /** The name under which the text outlives the bar. */
  draft: string
  /** Takes it at once, whatever becomes of it. */
  post(post: NewPost): void
  openMaterials(): void
}

/** Where teachers write and speak to the room. */
export function TeacherInputBar({ ref, draft, post, openMaterials }: TeacherInputBarProps) {
  const [text, setText] = useDraft(draft, '')
  const [isWriting, setWriting] = useState(text !== '')
  /** The keyboard comes when it is asked for, not with a text that was left behind. */
  const [isAsked, setAsked] = useState(false)

  useImperativeHandle(ref, () => ({
    write(former) {
      setText(former + text)
      setWriting(true)
      setAsked(true)
    },
  }))
  const submit = () => {
    if (!text.trim()) return message('请输入内容')
    post({ textType: 1, text })
    setText('')
  }

  return (
    <View style={styles.bar}>
      <TouchableOpacity
        accessibilityLabel={isWriting ? '语音' : '键盘'}
        style={styles.round}
        onPress={() => {
          setWriting(!isWriting)
          setAsked(true)
        }}
      >
        <SignedImage source={isWriting ? pictures.microphoneIcon : images.navigation.edit} style={styles.icon} />
      </TouchableOpacity>
      {isWriting ? (
        <AutoGrowTextInput
          autoFocus={isAsked}
          placeholder="来说点什么吧..."
          value={text}
          onChangeText={setText}
          onSend={submit}
        />
      ) : (
        <TalkButton post={post} />
      )}
      {text && isWriting ? (
        <View {...keepsFocus}>
          <FilledButton title="发送" style={styles.send} textStyle={styles.title} onPress={submit} />
        </View>
      ) : (
        <View>
          <TouchableOpacity accessibilityLabel="素材库" style={styles.round} onPress={openMaterials}>
            <SignedImage source={pictures.uploadIcon} style={styles.icon} />
          </TouchableOpacity>
          {/* It comes in the place of the send button. */}
          <SecondTapShield part />
        </View>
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
  send: { width: 50, height: 35, marginTop: 0, marginHorizontal: 0, backgroundColor: common.color.blueColor },
  title: { fontSize: 14 },
})
