import { useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { withLoading } from '@/core/dialog/loading'
import { message } from '@/core/dialog/message'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { voiceRecorder } from '@/platform/voiceRecorder'
import { uploadMedia } from '../material/uploadMedia'

interface TalkButtonProps {
  /** Gives false when there is no connection. */
  send(post: { textType: number; text: string }): boolean
}

const VOICE = 4

/** Records while it is held. Who lets go beside it sends nothing. */
export function TalkButton({ send }: TalkButtonProps) {
  const [isTalking, setTalking] = useState(false)
  const recording = useRef<{ started: ReturnType<typeof voiceRecorder.start>; hasEnded?: boolean }>(undefined)

  const begin = () => {
    // The last recording may still be ending.
    if (recording.current) return
    setTalking(true)
    recording.current = { started: voiceRecorder.start() }
  }

  /** What could not be stored or sent can be sent again. */
  const post = async (uri: string, stored?: string) => {
    const text = stored ?? (await withLoading(uploadMedia(uri)))
    if (text && send({ textType: VOICE, text })) return
    confirm('语音没有发送成功，是否重新发送？', () => void post(uri, text))
  }

  const end = async (isWanted: boolean) => {
    const { current } = recording
    if (!current || current.hasEnded) return
    current.hasEnded = true
    setTalking(false)
    const recorder = await current.started
    const uri = recorder && (await voiceRecorder.stop(recorder))
    recording.current = undefined
    if (!recorder) return message('这台设备不能录音')
    if (isWanted && uri) await post(uri)
  }

  return (
    <Pressable
      style={[styles.button, isTalking && styles.held]}
      onPressIn={begin}
      onPress={() => end(true)}
      // It comes also when the finger has left the button, and then alone.
      onPressOut={() => setTimeout(() => end(false))}
    >
      <Text style={styles.title}>{isTalking ? '松开 发送' : '按住 说话'}</Text>
      {isTalking && (
        <View style={styles.box} pointerEvents="none">
          <SignedImage source={pictures.microphoneIcon} tintColor="#fff" style={styles.microphone} />
          <Text style={styles.hint}>手机上滑，取消发送</Text>
        </View>
      )}
    </Pressable>
  )
}

const BOX = 180

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: common.color.blueColor,
  },
  held: { backgroundColor: '#bbb' },
  title: { color: '#fff', userSelect: 'none' },
  /** In the middle of the screen. */
  box: {
    position: 'absolute',
    bottom: common.size.height / 2 - BOX / 2,
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  microphone: { width: 70, height: 70 },
  hint: { fontSize: 13, color: '#fff' },
})
