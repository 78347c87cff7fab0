import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { withLoading } from '@/core/page/loading'
import { useDraft } from '@/core/sending/useDraft'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { TextInput } from '@/core/style/TextInput'
import { imagePicker } from '@/core/upload/imagePicker'
import { toPictureUploadOptions } from '@/core/upload/Uploader'
import { useUploaders } from '@/core/upload/useUploaders'
import { withPickErrorMessage } from '@/core/upload/withPickErrorMessage'
import { message } from '@/core/util/message'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { FEEDBACK_DRAFT_NAME } from './feedbackModel'

interface FeedbackInputProps {
  /** `description` is a text or the URL of a picture. */
  send(description: string): Promise<boolean>
}

/** The input for messages to customer support. It keeps the text until the server has received it. */
export function FeedbackInput({ send }: FeedbackInputProps) {
  const [text, setText, draft] = useDraft(FEEDBACK_DRAFT_NAME, '')
  const { setUploader } = useUploaders()

  const [sendText, isSending] = useOneAtATime(async () => {
    if (!text.trim()) return message('请输入反馈内容')
    await draft.send(send)
  })

  const pickAndSend = withPickErrorMessage(async () => {
    const [uri] = await imagePicker.openImage(1)
    let address = ''
    const uploader = setUploader({
      ...toPictureUploadOptions(uri),
      onload(code, answer) {
        if (code === 0) address = answer
        else message(answer || '图片上传失败，请重试')
      },
    })
    await withLoading(uploader.upload())
    if (address) await send(address)
  })
  const [sendPicture] = useOneAtATime(pickAndSend)

  return (
    <View style={styles.bar}>
      <TextInput
        style={[styles.input, isSending && styles.sending]}
        placeholder="这里输入反馈内容"
        placeholderTextColor={common.color.placeholderTextColor}
        returnKeyType="send"
        returnKeyLabel="发送"
        readOnly={isSending}
        value={text}
        onChangeText={setText}
        onSubmitEditing={sendText}
      />
      <TouchableOpacity accessibilityLabel="发送图片" style={styles.button} onPress={sendPicture}>
        <SignedImage source={pictures.shareCardIcon} style={styles.icon} tintColor={colors.blackA} />
      </TouchableOpacity>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 15,
    paddingBottom: common.bottomSpace,
    borderTopWidth: 1 / common.pixelRatio,
    borderColor: common.color.lightgrayBorderColor,
    backgroundColor: '#fff',
  },
  input: {
    flex: 1,
    height: 36,
    marginVertical: 8,
    paddingHorizontal: 12,
    paddingVertical: 0,
    borderRadius: 18,
    fontSize: 15,
    color: colors.blackA,
    backgroundColor: common.color.backgroundColor,
  },
  sending: { opacity: 0.5 },
  button: { height: 52, paddingHorizontal: 15, justifyContent: 'center' },
  icon: { width: 27, height: 27 },
})
