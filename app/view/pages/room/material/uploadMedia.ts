import { http } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { Uploader } from '@/core/upload/Uploader'
import { message } from '@/core/util/message'

/**
 * Uploads a video or a voice message. The upload continues if the user leaves the screen. Resolves to the file's URL,
 * to "" if the server has rejected the file and the user has been told why, or to undefined if there was no response.
 * With `isUrgent`, the file doesn't wait for other uploads.
 */
export const uploadMedia = (uri: string, isUrgent?: boolean) =>
  new Promise<string | undefined>((resolve) => {
    const uploader = new Uploader<{ link: string }>({
      serverUrl: `${http.getHost()}/file/uploadVideo`,
      data: { uri, type: 'multipart/form-data', name: uri },
      isUrgent,
      onload(code, answer) {
        forget()
        if (code === 0) return resolve(answer.link)
        message(answer)
        resolve(answer ? '' : undefined)
      },
    })
    const forget = onUserLeave(() => uploader.invalidate())
    uploader.upload()
  })
