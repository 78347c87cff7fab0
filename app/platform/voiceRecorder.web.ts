import type { ActiveRecording } from './voiceRecorder'

/** A format that every phone can play. Browsers that can't record it use their default format. */
const MP4_MIME_TYPE = 'audio/mp4'

export const voiceRecorder = {
  async start(): Promise<ActiveRecording | undefined> {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
      const recorder = new MediaRecorder(
        stream,
        MediaRecorder.isTypeSupported(MP4_MIME_TYPE) ? { mimeType: MP4_MIME_TYPE } : {},
      )
      const recorded = new Promise<Blob>((resolve) => {
        recorder.ondataavailable = ({ data }) => resolve(data)
      })
      recorder.start()
      return {
        async stop() {
          recorder.stop()
          for (const track of stream.getTracks()) track.stop()
          return URL.createObjectURL(await recorded)
        },
      }
    } catch (error) {
      console.warn(error)
    }
  },
}
