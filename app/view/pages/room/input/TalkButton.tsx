import { useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, type LayoutRectangle, StyleSheet, View } from 'react-native'
import { stopPreMedia } from '@/components/content/video/stopPreMedia'
import { useTouchPosition } from '@/components/ui/useTouchPosition'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { message } from '@/core/util/message'
import { useStableCallback } from '@/core/util/useStableCallback'
import { type ActiveRecording, voiceRecorder } from '@/platform/voiceRecorder'
import { textTypes } from '../messageList'
import type { NewPost } from '../roomActions'

interface TalkButtonProps {
  /** Adds the voice message to the queue of unsent messages. */
  post(post: NewPost): void
}

/**
 * Minimum length of a voice message. Shorter ones come from accidental taps, or from releasing the button while the
 * system is still asking for permission to record.
 */
const MIN_RECORDING_MS = 1000
/** Widths of the bars that represent sound waves beside the microphone. */
const WAVE_BAR_WIDTHS = [54, 45, 39, 31, 25]
/** How far the finger may be outside the button without canceling the recording. */
const TOUCH_TOLERANCE = 25

/**
 * Records a voice message while the user holds the button down. Releasing the finger outside the button cancels the
 * message.
 */
export function TalkButton({ post }: TalkButtonProps) {
  const [isHeld, setHeld] = useState(false)
  /**
   * Whether the recorder has started. The microphone is only shown while this is true, because nothing said earlier is
   * recorded.
   */
  const [isRecording, setRecording] = useState(false)
  const [isOutsideButton, setOutsideButton] = useState(false)
  const size = useRef<LayoutRectangle>(undefined)
  const activeRecording = useRef<{ recording: Promise<ActiveRecording | undefined>; beginning: number }>(undefined)
  /** Resolves when the previous recording has stopped: only then can the next one start. */
  const lastStop = useRef<Promise<unknown>>(undefined)

  const startRecording = async () => {
    if (activeRecording.current) return
    stopPreMedia()
    setHeld(true)
    setRecording(false)
    setOutsideButton(false)
    const recording = Promise.resolve(lastStop.current).then(() => voiceRecorder.start())
    const held = { recording, beginning: Number.POSITIVE_INFINITY }
    activeRecording.current = held
    const hasStarted = Boolean(await recording)
    if (hasStarted) held.beginning = performance.now()
    else message('无法录音，请检查麦克风权限')
    // While the recorder was starting, the button may have been released, and even pressed again.
    if (activeRecording.current !== held) return
    setRecording(hasStarted)
    setHeld(hasStarted)
    if (!hasStarted) activeRecording.current = undefined
  }

  const stopRecording = useStableCallback(async (isWanted: boolean) => {
    const held = activeRecording.current
    if (!held) return
    activeRecording.current = undefined
    setHeld(false)
    const ending = performance.now()
    const stopping = held.recording.then((recording) => recording?.stop()).catch(console.warn)
    lastStop.current = stopping
    const uri = await stopping
    if (!(await held.recording) || !isWanted) return
    if (ending - held.beginning < MIN_RECORDING_MS) message('说话时间太短')
    else if (uri) post({ textType: textTypes.voice, text: '', recording: uri })
    else message('录音失败，请重试')
  })
  useEffect(() => () => void stopRecording(false), [stopRecording])

  const touch = useTouchPosition()
  const isOutside = (event: GestureResponderEvent) => {
    const { x, y } = touch.getPosition(event)
    const { width = 0, height = 0 } = size.current ?? {}
    return x < -TOUCH_TOLERANCE || x > width + TOUCH_TOLERANCE || y < -TOUCH_TOLERANCE || y > height + TOUCH_TOLERANCE
  }

  return (
    <View
      accessibilityRole="button"
      style={[styles.button, isHeld && styles.held]}
      // Makes touch coordinates relative to this view instead of the text in it.
      pointerEvents="box-only"
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout
      }}
      onStartShouldSetResponder={() => true}
      // In browsers, a long press causes a context menu event, which would end the recording otherwise.
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        touch.startTouch(event)
        startRecording()
      }}
      onResponderMove={(event) => setOutsideButton(isOutside(event))}
      onResponderRelease={(event) => stopRecording(!isOutside(event))}
      onResponderTerminate={() => stopRecording(false)}
    >
      <Text style={styles.title}>{isHeld ? '松开 发送' : '按住 说话'}</Text>
      {isHeld && isRecording && (
        <View style={styles.box}>
          <View style={styles.sound}>
            <SignedImage source={pictures.microphoneIcon} tintColor="#fff" style={styles.microphone} />
            <View style={styles.waves}>
              {WAVE_BAR_WIDTHS.map((width) => (
                <View key={width} style={[styles.wave, { width }]} />
              ))}
            </View>
          </View>
          <Text style={styles.hint}>{isOutsideButton ? '松开手指，取消发送' : '手机上滑，取消发送'}</Text>
        </View>
      )}
    </View>
  )
}

const RECORDING_OVERLAY_SIZE = 180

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
  /** The microphone that is shown while recording. It's centered on the screen, not above the button. */
  box: {
    position: 'absolute',
    bottom: common.size.height / 2 - RECORDING_OVERLAY_SIZE / 2,
    width: RECORDING_OVERLAY_SIZE,
    height: RECORDING_OVERLAY_SIZE,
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
