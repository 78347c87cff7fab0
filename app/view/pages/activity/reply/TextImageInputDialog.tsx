import { useState } from 'react'
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import { useSubmitAfterUploads } from '@/components/ui/useSubmitAfterUploads'
import { useSpringOnMount } from '@/core/dialog/useSpringOnMount'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { type SendResult, useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { imagePicker } from '@/core/upload/imagePicker'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { Reply } from './openReplyInput'

interface TextImageInputDialogProps extends OverlayProps {
  title: string
  text?: string
  placeholder?: string
  /** Name under which unsent input is stored as a draft. */
  draft: string
  /** URL of the picture that is selected when the dialog opens. */
  image?: string
  /** Called when the user confirms. The dialog stays open if this returns false or a promise that resolves to false. */
  onPress(reply: Reply): SendResult
}

const PICTURE_SIZE = 70

/** Users have to enter both a text and a picture. */
export function TextImageInputDialog({
  title,
  text,
  placeholder,
  draft: name,
  image = '',
  onPress,
  _viewNode,
}: TextImageInputDialogProps) {
  const [initial] = useState<Reply>({ text: '', image })
  const [reply, setReply, draft] = useDraft(name, initial)
  // Path of the picked picture on the phone. It's stored as a draft, too: if the user closes the dialog during the
  // upload and opens it again, the picture is uploaded again.
  const [pickedPath, setPickedPath, pickedPathDraft] = useDraft(`${name} picture`, '', false)
  // Use a stable callback, which always gets the latest `reply`. Otherwise the end of an upload would undo what the
  // user has typed during the upload.
  const updateReply = useStableCallback((changes: Partial<Reply>) => setReply({ ...reply, ...changes }))
  const pick = withPickErrorMessage(async () => {
    const [uri] = await imagePicker.openImage(1)
    setPickedPath(uri)
    updateReply({ image: '' })
  })
  const [hasTriedToSend, setTriedToSend] = useState(false)
  const errorText = reply.image ? !reply.text && '请输入文字' : '请上传图片'
  const openingProgress = useSpringOnMount()
  const scale = openingProgress.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })
  const close = () => page.hideView(_viewNode)
  const discard = () => {
    draft.discard()
    pickedPathDraft.discard()
    close()
  }
  const [send, isSending] = useOneAtATime(async () => {
    if (errorText) return setTriedToSend(true)
    if (await draft.send(onPress)) discard()
  })
  const [confirm, isWaiting] = useSubmitAfterUploads(send)

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: openingProgress, transform: [{ scale }] }]}>
        <View style={styles.content}>
          <Text style={styles.title}>{title}</Text>
          {text && <Text style={styles.text}>{text}</Text>}
          <ImageInput
            key={pickedPath}
            width={PICTURE_SIZE}
            scale={1}
            style={styles.picture}
            localUri={pickedPath}
            image={reply.image}
            onPress={pick}
            onChange={(stored) => updateReply({ image: stored })}
          />
          <TextInput
            style={styles.input}
            autoFocus
            placeholder={placeholder}
            placeholderTextColor={common.color.placeholderTextColor}
            value={reply.text}
            onChangeText={(typed) => updateReply({ text: typed })}
          />
          {hasTriedToSend && errorText && <Text style={styles.problem}>{errorText}</Text>}
        </View>
        <View style={styles.buttons}>
          {[
            { label: '取消', press: discard, isOff: isSending },
            { label: '确定', press: confirm, isOff: isWaiting },
          ].map(({ label, press, isOff }) => (
            <TouchableOpacity
              key={label}
              disabled={isOff}
              style={[styles.button, isOff && styles.waiting]}
              onPress={press}
            >
              <Text style={styles.label}>{label}</Text>
            </TouchableOpacity>
          ))}
        </View>
      </Animated.View>
    </View>
  )
}

const borderGray = common.color.lightgrayBorderColor
const hairlineWidth = 1 / common.pixelRatio

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.4),
  box: { width: common.size.width * 0.7, borderRadius: 10, backgroundColor: '#fff', overflow: 'hidden' },
  content: { paddingVertical: 20, paddingHorizontal: 10 },
  title: { fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 10, fontSize: 14, textAlign: 'center' },
  picture: { alignSelf: 'center', marginTop: 15, height: PICTURE_SIZE },
  input: {
    marginTop: 15,
    height: 34,
    paddingHorizontal: 8,
    borderWidth: hairlineWidth,
    borderColor: borderGray,
    fontSize: 14,
  },
  problem: { marginTop: 8, fontSize: 12, color: common.color.themeColor },
  buttons: { flexDirection: 'row', borderTopWidth: 2 * hairlineWidth, borderColor: borderGray },
  button: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.5 },
  label: { fontSize: 17, color: 'rgb(0,95,255)' },
})
