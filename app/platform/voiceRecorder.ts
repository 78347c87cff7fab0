import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync, setAudioModeAsync } from 'expo-audio'

export interface ActiveRecording {
  /** Stops recording. Resolves to the URI of the recorded file on this device. */
  stop(): Promise<string | null>
}

const { android, ...preset } = RecordingPresets.HIGH_QUALITY
const options = { ...preset, ...android, numberOfChannels: 1 }

export const voiceRecorder = {
  /** Starts a recording. Resolves to undefined if the device can't record, or if the user hasn't allowed it. */
  async start(): Promise<ActiveRecording | undefined> {
    try {
      if (!(await requestRecordingPermissionsAsync()).granted) return
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true })
      const recorder = new AudioModule.AudioRecorder(options)
      await recorder.prepareToRecordAsync()
      recorder.record()
      return {
        async stop() {
          await recorder.stop()
          await setAudioModeAsync({ allowsRecording: false })
          return recorder.uri
        },
      }
    } catch (error) {
      console.warn(error)
    }
  },
}
