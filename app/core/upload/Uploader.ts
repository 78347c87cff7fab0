import { AppState } from 'react-native'
import { type Exchange, http } from '@/core/http/http'
import { debounce } from '@/core/util/debounce'
import { formFile, type LocalFile } from '@/platform/formFile'

/** Longer than a request waits: the phone takes a small file from us at once, and may send it slowly. */
const LONGEST_SILENCE = 30_000
/** Uploads wait as long as any of them moves: a phone sends only a few at once, and the others lie still meanwhile. */
const underway = new Set<XMLHttpRequest>()
const giveUpLater = debounce(() => {
  for (const request of underway) request.abort()
}, LONGEST_SILENCE)
// In the background the phone may have stopped them, but not the clock.
AppState.addEventListener('change', (state) => state === 'active' && giveUpLater())

/** What the service stored, or why it did not: "" when its answer could not be read. */
type Outcome<T> = [code: 0, data: T] | [code: 1, msg: string]

export interface UploaderOptions<T = string> {
  serverUrl: string
  data: LocalFile
  onprogress?(percent: number): void
  onload?(...outcome: Outcome<T>): void
}

/** The options that send a picture of this device. `name` is another picture's when both belong together. */
export const pictureUpload = (uri: string, name = uri) => ({
  serverUrl: `${http.getHost()}/file/uploadImage`,
  data: { uri, type: 'multipart/form-data', name },
})

function read<T>(answer: string, exchange?: Exchange): Outcome<T> {
  const { code, data, msg } = JSON.parse(answer)
  if (String(code) === '0') return [0, data]
  // Several pictures may be refused one after the other, the last of them when the user has logged in again.
  if (exchange?.isForNobody(Number(code))) return [1, '']
  exchange?.onRefusal(Number(code), true)
  return [1, msg ?? '']
}

/** Sends files of this device to the service, one at a time. It gives up when no upload moves any longer. */
export class Uploader<T = string> {
  private request?: XMLHttpRequest

  constructor(readonly options: UploaderOptions<T>) {}

  /** Gives 0 when the service has taken the file, else 1; nothing while another one is on its way. */
  async upload(data = this.options.data) {
    if (this.request) {
      console.warn('一个uploader只能同时上传一个单位')
      return
    }
    const request = new XMLHttpRequest()
    this.request = request
    const exchange = http.startExchange?.(this.options.serverUrl)
    let outcome: Outcome<T>
    try {
      outcome = read(await this.send(request, data), exchange)
    } catch (error) {
      console.warn(error)
      outcome = [1, '']
    }
    if (this.request === request) this.request = undefined
    this.options.onload?.(...outcome)
    return outcome[0]
  }

  /** Stops what is on its way, which then ends as a failure without a reason. */
  invalidate() {
    this.request?.abort()
    this.request = undefined
  }

  private async send(request: XMLHttpRequest, data: LocalFile) {
    const form = new FormData()
    form.append('data', await formFile(data))
    // It may have been stopped while the file was read.
    if (this.request !== request) return ''
    return new Promise<string>((resolve) => {
      request.upload.onprogress = ({ loaded, total }) => {
        giveUpLater()
        this.options.onprogress?.(Math.trunc((loaded / total) * 100))
      }
      request.onloadend = () => {
        underway.delete(request)
        // Another one begins now.
        if (underway.size) giveUpLater()
        else giveUpLater.cancel()
        resolve(request.responseText)
      }
      request.open('POST', this.options.serverUrl)
      request.send(form)
      underway.add(request)
      giveUpLater()
    })
  }
}
