import { decodeBase64, encodeBase64 } from '@/core/util/base64'
import { dialog } from './dialog/dialog'
import { analyse } from './errors/analyse'
import { ask, tell } from './http/ask'
import { API_HOST, HOST } from './http/hosts'
import { http } from './http/http'
import { location } from './page/location'
import { page } from './page/page'
import { umessage } from './push/umessage'
import { url } from './router/url'
import { loginClientModel } from './session/loginClientModel'
import { shareSDK } from './share/shareSDK'
import { util } from './util/util'

let lastNum = 10_000

/** The app's services as pages reach them. Core and the components import the service itself. */
export const $ = {
  page,
  dialog,
  location,
  url,
  util,
  shareSDK,
  ask,
  tell,
  get: http.get,
  post: http.post,
  ajax: http,
  HOST,
  API_HOST,
  base64: { encode: encodeBase64, decode: decodeBase64 },
  analyse,
  umessage,

  /** A key for a row that the service does not know yet. */
  uniqueNum: () => `id_${++lastNum}`,

  checkLogin: page.checkLogin.bind(page),

  /** Settles when the stored session has been read. */
  isLoginReady: new loginClientModel().getInitPromise(),
}
