import { useState } from 'react'
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import { useFinish } from '@/components/ui/useFinish'
import { useSpring } from '@/core/dialog/useSpring'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { type Sent, useDraft } from '@/core/sending/useDraft'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import { imagePicker } from '@/core/upload/imagePicker'
import { picking } from '@/core/upload/picking'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { useStable } from '@/core/util/useStable'
import type { Reply } from './askReply'

interface TextImageInputDialogProps extends OverlayProps {
  title: string
  /** A line below the title. */
  text?: string
  placeholder?: string
  /** The name of what is typed and not sent yet. */
  draft: string
  /** The picture that it begins with. */
  image?: string
  /** Receives a picture and a text. The dialog closes, unless this gives false or a promise of it. */
  onPress(reply: Reply): Sent
}

const PICTURE = 70

/** Asks for a picture and a line of text in the middle of the screen. */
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
  // Opened again, the dialog uploads a picture that was still on its way.
  const [picked, setPicked, picture] = useDraft(`${name} picture`, '', false)
  // A picture may be stored long after the tap.
  const change = useStable((changes: Partial<Reply>) => setReply({ ...reply, ...changes }))
  const pick = picking(async () => {
    const [uri] = await imagePicker.openImage(1)
    setPicked(uri)
    change({ image: '' })
  })
  const [isTried, setTried] = useState(false)
  const problem = reply.image ? !reply.text && '请输入文字' : '请上传图片'
  const factor = useSpring()
  const scale = factor.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })
  const close = () => page.hideView(_viewNode)
  const giveUp = () => {
    draft.giveUp()
    picture.giveUp()
    close()
  }
  const [send, isSending] = useOneAtATime(async () => {
    if (problem) return setTried(true)
    if (await draft.send(onPress)) giveUp()
  })
  const [confirm, isWaiting] = useFinish(send)

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: factor, transform: [{ scale }] }]}>
        <View style={styles.content}>
          <Text style={styles.title}>{title}</Text>
          {text && <Text style={styles.text}>{text}</Text>}
          <ImageInput
            key={picked}
            width={PICTURE}
            scale={1}
            style={styles.picture}
            localUri={picked}
            image={reply.image}
            onPress={pick}
            onChange={(stored) => change({ image: stored })}
          />
          <TextInput
            style={styles.input}
            autoFocus
            placeholder={placeholder}
            placeholderTextColor={common.color.placeholderTextColor}
            value={reply.text}
            onChangeText={(typed) => change({ text: typed })}
          />
          {isTried && problem && <Text style={styles.problem}>{problem}</Text>}
        </View>
        <View style={styles.buttons}>
          {[
            { label: '取消', press: giveUp, isOff: isSending },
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

const grey = common.color.lightgrayBorderColor
const pixel = 1 / common.pixelRatio

const styles = StyleSheet.create({
  layer: dimLayer(0.4),
  box: { width: common.size.width * 0.7, borderRadius: 10, backgroundColor: '#fff', overflow: 'hidden' },
  content: { paddingVertical: 20, paddingHorizontal: 10 },
  title: { fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 10, fontSize: 14, textAlign: 'center' },
  picture: { alignSelf: 'center', marginTop: 15, height: PICTURE },
  input: { marginTop: 15, height: 34, paddingHorizontal: 8, borderWidth: pixel, borderColor: grey, fontSize: 14 },
  problem: { marginTop: 8, fontSize: 12, color: common.color.themeColor },
  buttons: { flexDirection: 'row', borderTopWidth: 2 * pixel, borderColor: grey },
  button: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.5 },
  label: { fontSize: 17, color: 'rgb(0,95,255)' },
})
