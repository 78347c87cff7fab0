import {
  AudioModule,
  type AudioRecorder,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio'
import { Platform } from 'react-native'

const preset = RecordingPresets.HIGH_QUALITY
const options = { ...preset, ...(Platform.OS === 'web' ? preset.web : preset.android), numberOfChannels: 1 }

/** Records voice messages. */
export const voiceRecorder = {
  /** Gives nothing where the device can't record, or may not. */
  async start(): Promise<AudioRecorder | undefined> {
    try {
      if (!(await requestRecordingPermissionsAsync()).granted) return
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true })
      const recorder = new AudioModule.AudioRecorder(options)
      await recorder.prepareToRecordAsync()
      recorder.record()
      return recorder
    } catch (error) {
      console.warn(error)
    }
  },

  /** Gives the address of the recording on this device. */
  async stop(recorder: AudioRecorder) {
    await recorder.stop()
    await setAudioModeAsync({ allowsRecording: false })
    return recorder.uri ?? undefined
  },
}
