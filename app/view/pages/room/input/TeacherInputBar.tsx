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
import { keepFocusProps } from '@/platform/keepFocusProps'
import { textTypes } from '../messageList'
import type { NewPost } from '../roomActions'
import { AutoGrowTextInput } from './AutoGrowTextInput'
import { TalkButton } from './TalkButton'

export interface TeacherInputBarHandle {
  /** Inserts a text at the beginning of the field, e.g. to edit a message that couldn't be sent. */
  insertText(text: string): void
}

interface TeacherInputBarProps {
  ref?: Ref<TeacherInputBarHandle>
  /** Name under which unsent text is stored. */
  draftName: string
  /** Adds the message to the queue of unsent messages. */
  post(post: NewPost): void
  openMaterials(): void
}

export function TeacherInputBar({ ref, draftName, post, openMaterials }: TeacherInputBarProps) {
  const [text, setText] = useDraft(draftName, '')
  const [isTextMode, setTextMode] = useState(text !== '')
  /**
   * Whether the keyboard opens when the text field appears. False at first: if there is an unsent text, the field
   * appears without a tap, and the keyboard shouldn't open by itself.
   */
  const [shouldFocus, setShouldFocus] = useState(false)

  useImperativeHandle(ref, () => ({
    insertText(former) {
      setText(former + text)
      setTextMode(true)
      setShouldFocus(true)
    },
  }))
  const submit = () => {
    if (!text.trim()) return message('请输入内容')
    post({ textType: textTypes.text, text })
    setText('')
  }

  return (
    <View style={styles.bar}>
      <TouchableOpacity
        accessibilityLabel={isTextMode ? '语音' : '键盘'}
        style={styles.round}
        onPress={() => {
          setTextMode(!isTextMode)
          setShouldFocus(true)
        }}
      >
        <SignedImage source={isTextMode ? pictures.microphoneIcon : images.navigation.edit} style={styles.icon} />
      </TouchableOpacity>
      {isTextMode ? (
        <AutoGrowTextInput
          autoFocus={shouldFocus}
          placeholder="来说点什么吧..."
          value={text}
          onChangeText={setText}
          onSend={submit}
        />
      ) : (
        <TalkButton post={post} />
      )}
      {text && isTextMode ? (
        <View {...keepFocusProps}>
          <FilledButton title="发送" style={styles.send} textStyle={styles.title} onPress={submit} />
        </View>
      ) : (
        <View>
          <TouchableOpacity accessibilityLabel="素材库" style={styles.round} onPress={openMaterials}>
            <SignedImage source={pictures.uploadIcon} style={styles.icon} />
          </TouchableOpacity>
          {/* This button appears where the send button was: ignore the second tap of a double tap. */}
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
