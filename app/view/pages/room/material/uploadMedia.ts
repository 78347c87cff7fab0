import { http } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { Uploader } from '@/core/upload/Uploader'
import { message } from '@/core/util/message'

/**
 * Stores a video or a voice message, whatever screen is there. Gives its address, "" when the user has read why the
 * service refuses it, and nothing without an answer.
 */
export const uploadMedia = (uri: string) =>
  new Promise<string | undefined>((resolve) => {
    const uploader = new Uploader<{ link: string }>({
      serverUrl: `${http.getHost()}/file/uploadVideo`,
      data: { uri, type: 'multipart/form-data', name: uri },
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
