import { useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, type LayoutRectangle, StyleSheet, View } from 'react-native'
import { useTouchPlace } from '@/components/ui/useTouchPlace'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { useStable } from '@/core/util/useStable'
import { type Recording, voiceRecorder } from '@/platform/voiceRecorder'
import { stopPreMedia } from '../media/stopPreMedia'
import type { NewPost } from '../roomActions'

interface TalkButtonProps {
  /** Takes it at once, whatever becomes of it. */
  post(post: NewPost): void
}

const VOICE = 4
/** A tap is no message, and neither is what is recorded before the user has allowed it. */
const SHORTEST = 1000
/** The widths of the bars beside the microphone. */
const WAVES = [54, 45, 39, 31, 25]
/** A finger may be so far beside the button. */
const SLACK = 25

/** Records while it is held. Who lets go beside it sends nothing. */
export function TalkButton({ post }: TalkButtonProps) {
  const [isHeld, setHeld] = useState(false)
  /** What is said before that is lost. */
  const [isRecording, setRecording] = useState(false)
  const [isBeside, setBeside] = useState(false)
  const size = useRef<LayoutRectangle>(undefined)
  const current = useRef<{ recording: Promise<Recording | undefined>; beginning: number; hasEnded?: boolean }>(
    undefined,
  )

  const begin = async () => {
    // The last recording may still be ending.
    if (current.current) return
    stopPreMedia()
    setHeld(true)
    setRecording(false)
    setBeside(false)
    const held = { recording: voiceRecorder.start(), beginning: Number.POSITIVE_INFINITY }
    current.current = held
    if (await held.recording) {
      held.beginning = performance.now()
      return setRecording(true)
    }
    current.current = undefined
    setHeld(false)
    message('无法录音，请检查麦克风权限')
  }

  const end = useStable(async (isWanted: boolean) => {
    const held = current.current
    if (!held || held.hasEnded) return
    held.hasEnded = true
    setHeld(false)
    const ending = performance.now()
    const recording = await held.recording
    const uri = await recording?.stop().catch(console.warn)
    current.current = undefined
    if (!recording || !isWanted) return
    if (ending - held.beginning < SHORTEST) message('说话时间太短')
    else if (uri) post({ textType: VOICE, text: '', recording: uri })
    else message('录音失败，请重试')
  })
  useEffect(() => () => void end(false), [end])

  const touch = useTouchPlace()
  const isOutside = (event: GestureResponderEvent) => {
    const { x, y } = touch.find(event)
    const { width = 0, height = 0 } = size.current ?? {}
    return x < -SLACK || x > width + SLACK || y < -SLACK || y > height + SLACK
  }

  return (
    <View
      accessibilityRole="button"
      style={[styles.button, isHeld && styles.held]}
      // The places of touches are told from this view, not from the text in it.
      pointerEvents="box-only"
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout
      }}
      onStartShouldSetResponder={() => true}
      // A long press opens no menu.
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        touch.begin(event)
        begin()
      }}
      onResponderMove={(event) => setBeside(isOutside(event))}
      onResponderRelease={(event) => end(!isOutside(event))}
      onResponderTerminate={() => end(false)}
    >
      <Text style={styles.title}>{isHeld ? '松开 发送' : '按住 说话'}</Text>
      {isHeld && isRecording && (
        <View style={styles.box}>
          <View style={styles.sound}>
            <SignedImage source={pictures.microphoneIcon} tintColor="#fff" style={styles.microphone} />
            <View style={styles.waves}>
              {WAVES.map((width) => (
                <View key={width} style={[styles.wave, { width }]} />
              ))}
            </View>
          </View>
          <Text style={styles.hint}>{isBeside ? '松开手指，取消发送' : '手机上滑，取消发送'}</Text>
        </View>
      )}
    </View>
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
  sound: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  microphone: { width: 70, height: 70 },
  waves: { gap: 7 },
  wave: { height: 5, backgroundColor: '#fff' },
  hint: { fontSize: 13, color: '#fff' },
})
