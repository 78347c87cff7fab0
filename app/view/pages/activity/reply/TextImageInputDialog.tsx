import { useEffect, useState } from 'react'
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native'
import { ImageInput } from '@/components/ui/ImageInput'
import { useSpring } from '@/core/dialog/useSpring'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { dimLayer } from '@/core/style/dimLayer'
import { Text } from '@/core/style/Text'
import { TextInput } from '@/core/style/TextInput'
import type { Reply } from './askReply'

interface TextImageInputDialogProps extends OverlayProps {
  title: string
  /** A line below the title. */
  text?: string
  placeholder?: string
  /** What it begins with. */
  draft: Reply
  /** Receives a picture and a text: it closes only with both. */
  onPress(reply: Reply): void
  /** Called when it has gone, whatever closed it. */
  onHide?(): void
}

const PICTURE = 70

/** Asks for a picture and a line of text in the middle of the screen. */
export function TextImageInputDialog({
  title,
  text,
  placeholder,
  draft,
  onPress,
  onHide,
  _viewNode,
}: TextImageInputDialogProps) {
  const [reply, setReply] = useState(draft)
  const [isTried, setTried] = useState(false)
  const problem = reply.image ? !reply.text && '请输入文字' : '请上传图片'
  const factor = useSpring()
  const scale = factor.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] })
  const close = () => page.hideView(_viewNode)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => onHide, [])

  const confirm = () => {
    if (problem) return setTried(true)
    onPress(reply)
    close()
  }

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.box, { opacity: factor, transform: [{ scale }] }]}>
        <View style={styles.content}>
          <Text style={styles.title}>{title}</Text>
          {text && <Text style={styles.text}>{text}</Text>}
          <ImageInput
            width={PICTURE}
            scale={1}
            style={styles.picture}
            image={reply.image}
            onChange={(image) => setReply((held) => ({ ...held, image }))}
          />
          <TextInput
            style={styles.input}
            autoFocus
            placeholder={placeholder}
            placeholderTextColor={common.color.placeholderTextColor}
            value={reply.text}
            onChangeText={(typed) => setReply((held) => ({ ...held, text: typed }))}
          />
          {isTried && problem && <Text style={styles.problem}>{problem}</Text>}
        </View>
        <View style={styles.buttons}>
          {[
            { label: '取消', press: close },
            { label: '确定', press: confirm },
          ].map(({ label, press }) => (
            <TouchableOpacity key={label} style={styles.button} onPress={press}>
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
  label: { fontSize: 17, color: 'rgb(0,95,255)' },
})
