import { AppState } from 'react-native'
import { http, type RequestCallbacks } from '@/core/http/http'
import { debounce } from '@/core/util/debounce'
import { type LocalFile, toFormFile } from '@/platform/formFile'

/**
 * Uploads are aborted after this time without progress, in ms. That's longer than the timeout of other requests: the
 * phone reports a small file as sent as soon as it has buffered the file, though the transfer may still take a while.
 */
const STALL_TIMEOUT_MS = 30_000
/**
 * How many uploads are sent at once; the others wait. Phones send at most five requests to a server at once: if all of
 * them were uploads, the app's other requests would wait, too, and time out.
 */
const MAX_PARALLEL_UPLOADS = 3
/**
 * Uploads that are being sent. None is aborted as long as one of them makes progress: they share the same connection.
 */
const pendingUploads = new Set<XMLHttpRequest>()
/**
 * For each waiting upload, a function that continues it. With the parameter false, the upload fails, because the
 * connection is stalled.
 */
const waitingUploads: ((canSend: boolean) => void)[] = []
function resumeWaitingUploads(canSend: boolean) {
  for (const resume of waitingUploads.splice(0)) resume(canSend)
}
const restartStallTimeout = debounce(() => {
  resumeWaitingUploads(false)
  for (const request of pendingUploads) request.abort()
}, STALL_TIMEOUT_MS)
// Restart the timeout when the app returns to the foreground: the phone may have paused the uploads in the background.
AppState.addEventListener('change', (state) => state === 'active' && restartStallTimeout())

/** The data that the server returned, or its error message, which is "" if the response couldn't be read. */
type UploadOutcome<T> = [code: 0, data: T] | [code: 1, msg: string]

export interface UploaderOptions<T = string> {
  serverUrl: string
  data: LocalFile
  /** Whether to send the file at once, without waiting for other uploads. */
  isUrgent?: boolean
  onprogress?(percent: number): void
  onload?(...outcome: UploadOutcome<T>): void
}

/**
 * Returns the `Uploader` options for a picture on this device. A cropped picture and its original are uploaded under
 * the same `name`, which marks them as a pair.
 */
export const toPictureUploadOptions = (uri: string, name = uri) => ({
  serverUrl: `${http.getHost()}/file/uploadImage`,
  data: { uri, type: 'multipart/form-data', name },
})

function parseResponse<T>(responseText: string, callbacks?: RequestCallbacks): UploadOutcome<T> {
  const { code, data, msg } = JSON.parse(responseText)
  if (String(code) === '0') return [0, data]
  // If several uploads are rejected because the session has expired, react only to the first rejection: the user may
  // have logged in again before the others arrive.
  if (callbacks?.shouldIgnoreResponse(Number(code))) return [1, '']
  callbacks?.onRejected(Number(code), true)
  return [1, msg ?? '']
}

/** Uploads files from this device to the server, one at a time. Uploads that make no progress are aborted. */
export class Uploader<T = string> {
  private request?: XMLHttpRequest

  constructor(readonly options: UploaderOptions<T>) {}

  /** Resolves to 0 on success and to 1 after a failure, or to undefined if another upload is still pending. */
  async upload(data = this.options.data) {
    if (this.request) {
      console.warn('一个uploader只能同时上传一个单位')
      return
    }
    const request = new XMLHttpRequest()
    this.request = request
    const callbacks = http.createRequestCallbacks?.(this.options.serverUrl)
    let outcome: UploadOutcome<T>
    try {
      outcome = parseResponse(await this.send(request, data), callbacks)
    } catch (error) {
      console.warn(error)
      outcome = [1, '']
    }
    if (this.request === request) this.request = undefined
    this.options.onload?.(...outcome)
    return outcome[0]
  }

  /** Aborts the pending upload, which then fails without an error message. */
  invalidate() {
    this.request?.abort()
    this.request = undefined
  }

  private async send(request: XMLHttpRequest, data: LocalFile) {
    const form = new FormData()
    form.append('data', await toFormFile(data))
    while (pendingUploads.size >= MAX_PARALLEL_UPLOADS && !this.options.isUrgent) {
      const canSend = await new Promise<boolean>((resume) => waitingUploads.push(resume))
      if (!canSend) return ''
    }
    // The upload may have been aborted while it was waiting or its file was being read.
    if (this.request !== request) return ''
    return new Promise<string>((resolve) => {
      request.upload.onprogress = ({ loaded, total }) => {
        restartStallTimeout()
        this.options.onprogress?.(Math.trunc((loaded / total) * 100))
      }
      request.onloadend = () => {
        pendingUploads.delete(request)
        if (pendingUploads.size) restartStallTimeout()
        else restartStallTimeout.cancel()
        resumeWaitingUploads(true)
        resolve(request.responseText)
      }
      request.open('POST', this.options.serverUrl)
      // Browsers otherwise send no session cookie to an API on another host.
      request.withCredentials = true
      request.send(form)
      pendingUploads.add(request)
      restartStallTimeout()
    })
  }
}
