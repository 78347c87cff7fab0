import { decodeBase64, encodeBase64 } from '@/core/util/base64'
import { analyse } from './errors/analyse'
import { http } from './http/http'
import { fetchData, sendToServer } from './http/requests'
import { parseHTML, replaceATagStyle, replaceTagStyle } from './image/html'
import { location } from './navigation/location'
import { page } from './page/page'
import { dialog } from './panel/dialog'
import { umessage } from './push/umessage'
import { API_HOST, HOST } from './router/hosts'
import { url } from './router/url'
import { loginClientModel } from './session/loginClientModel'
import { shareSDK } from './share/shareSDK'
import { countdown, format, getInterval, parseByFormat } from './util/dates'
import { shortForNumber } from './util/shortForNumber'
import { uniqueNum } from './util/uniqueNum'

/**
 * All services of the app in one object, for code outside this repository. The app itself imports each service
 * directly.
 */
export const $ = {
  page,
  dialog,
  location,
  url,
  util: {
    format,
    parseByFormat,
    countdown,
    getInterval,
    shortForNumber,
    parseHTML,
    replaceTagStyle,
    replaceATagStyle,
  },
  shareSDK,
  ask: fetchData,
  tell: sendToServer,
  get: http.get,
  post: http.post,
  ajax: http,
  HOST,
  API_HOST,
  base64: { encode: encodeBase64, decode: decodeBase64 },
  analyse,
  umessage,
  uniqueNum,

  checkLogin: page.checkLogin.bind(page),

  /** Resolves once the stored session has been read. */
  isLoginReady: new loginClientModel().getInitPromise(),
}
