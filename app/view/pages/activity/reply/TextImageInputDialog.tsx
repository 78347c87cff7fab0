import { useState } from 'react'
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import type { FormPicture } from '@/components/ui/MultiImageInput'
import { useSubmitAfterUploads } from '@/components/ui/useSubmitAfterUploads'
import { useSpringOnMount } from '@/core/dialog/useSpringOnMount'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import type { SendResult } from '@/core/sending/useDraft'
import { useSheetDraft } from '@/core/sending/useSheetDraft'
import { common } from '@/core/style/common'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { imagePicker } from '@/core/upload/imagePicker'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { useOneAtATime } from '@/core/util/oneAtATime'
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

interface ReplyDraft {
  text: string
  /** One picture at most. It's an array because drafts leave out pictures in arrays that aren't uploaded yet. */
  pictures: readonly FormPicture[]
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
  const close = () => page.hideView(_viewNode)
  const [initial] = useState<ReplyDraft>({ text: '', pictures: image ? [{ key: image, url: image }] : [] })
  const [reply, setReply, draft] = useSheetDraft(`${name} with picture`, initial, { close })
  const [picture] = reply.pictures
  const setPicture = (chosen: FormPicture) => setReply((latest) => ({ ...latest, pictures: [chosen] }))
  const pick = withPickErrorMessage(async () => {
    const [localUri] = await imagePicker.openImage(1)
    setPicture({ key: localUri, localUri })
  })
  const [hasTriedToSend, setTriedToSend] = useState(false)
  const errorText = picture?.url ? !reply.text && '请输入文字' : '请上传图片'
  const openingProgress = useSpringOnMount()
  const scale = openingProgress.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })
  const [send, isSending] = useOneAtATime(async () => {
    if (errorText) return setTriedToSend(true)
    if (await draft.send(() => onPress({ text: reply.text, image: picture?.url ?? '' }))) close()
  })
  const [confirm, isWaiting] = useSubmitAfterUploads(send)

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: openingProgress, transform: [{ scale }] }]}>
        <View style={styles.content}>
          <Text style={styles.title}>{title}</Text>
          {text && <Text style={styles.text}>{text}</Text>}
          <ImageInput
            key={picture?.key}
            width={PICTURE_SIZE}
            scale={1}
            style={styles.picture}
            localUri={picture?.localUri}
            image={picture?.url}
            onPress={pick}
            onChange={(url) => setPicture({ ...picture, url })}
          />
          <TextInput
            style={styles.input}
            autoFocus
            placeholder={placeholder}
            placeholderTextColor={common.color.placeholderTextColor}
            value={reply.text}
            onChangeText={(typed) => setReply((latest) => ({ ...latest, text: typed }))}
          />
          {hasTriedToSend && errorText && <Text style={styles.problem}>{errorText}</Text>}
        </View>
        <View style={styles.buttons}>
          {[
            { label: '取消', press: draft.cancel, isOff: isSending },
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
