import { confirm } from '@/core/dialog/confirm'
import { openErrorTopTip, openExceptionTopTip, openTopTip } from '@/core/dialog/tips'
import { mountedLists } from '@/core/list/mountedLists'
import { createLoginRedirect } from '@/core/page/loginRedirect'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import type { UserRecord } from '@/core/session/session'
import { onUserChange, userState } from '@/core/session/userState'
import { message } from '@/core/util/message'
import { connectionMonitor } from '@/platform/connectionMonitor'
import { ApiErrorCode } from './errors/apiErrorCode'
import { http, type RequestCallbacks, type Success } from './http/http'
import { normalizeData } from './http/normalizeData'

/** Values of `remindType` for task notices that aren't shown as a tip at the top of the screen. */
const SILENT_NOTICE_TYPE = 12
const TOAST_NOTICE_TYPE = 15
const PROFILE_LINK_NOTICE_TYPE = 16

function showTaskNotice({ remindPoint }: Success<unknown>) {
  const notice = remindPoint?.data?.[0]
  const address = page.getCurrentUrl().toLowerCase()
  // Show no notice on the daily sign-in page: it lists the tasks itself.
  if (!notice || !address || address.includes('signinwheel')) return
  const { text } = notice
  const type = Number.parseInt(String(notice.remindType), 10)
  if (type === SILENT_NOTICE_TYPE) return
  if (type === TOAST_NOTICE_TYPE) message(text)
  else if (type === PROFILE_LINK_NOTICE_TYPE) confirm(text, () => page.go('/account/profile'))
  else openTopTip(text)
}

/**
 * Updates the session from a response: `data.client` is the user's record if the server has sent it, and null if nobody
 * is logged in any more.
 */
function updateSessionFromResponse({ data }: Success<unknown>) {
  const client = (data as { client?: UserRecord | null } | null)?.client
  if (client === null || client?.clientId != null) userState.applyResponse(normalizeData(client))
}

/** Whether the request logs the user in or out. Two requests under `/login/` don't. */
const isLoginOrLogoutUrl = (address: string) =>
  address.includes('/login/') && !/\/(islogin|deleteAccount)$/.test(address)

function createRequestCallbacks(address: string): RequestCallbacks {
  const sender = loginState.getClientId()
  const openLoginPage = createLoginRedirect()
  const isSameUser = () => loginState.getClientId() === sender
  // The response to a login or logout always applies, whoever is logged in by now.
  const isLogin = isLoginOrLogoutUrl(address)
  return {
    // Ignore the response if the member who sent the request has logged out, or if another member has logged in since.
    // Don't ignore it if a guest has logged in since, or if the member's session has just expired.
    shouldIgnoreResponse(errorCode) {
      if (isLogin || !sender) return false
      // The first “login required” response has already told the user that the session has expired.
      const isRepeated = errorCode === ApiErrorCode.LOGIN_REQUIRED && !isSameUser()
      return isRepeated || !userState.isSameUser(sender)
    },

    onSuccess(response) {
      showTaskNotice(response)
      if (isLogin || isSameUser()) updateSessionFromResponse(response)
    },

    onRejected(code, isOnTap) {
      if (code === ApiErrorCode.APPEAL_REQUIRED) page.go('appeal')
      if (code !== ApiErrorCode.LOGIN_REQUIRED || isLogin || !isSameUser()) return
      // End the session. Otherwise pages would keep sending requests as this user, and each refused one would open the
      // login page again.
      userState.applyEvent('refusal')
      // The app sends this request at startup to find out whether anybody is logged in. Guests needn't log in for it.
      if (!address.endsWith('/login/islogin')) openLoginPage(isOnTap)
    },
  }
}

/**
 * Phones report a new connection some moments before requests get through, so failed loads are retried once more after
 * this time.
 */
const NETWORK_RETRY_DELAY_MS = 3000

/**
 * Retries the failed loads of all lists and records. If any had failed, also reloads the page: the rest of its data may
 * depend on them. With `mustReload`, the page is reloaded in any case.
 */
function reloadAfterNetworkChange(mustReload = false) {
  if (mountedLists.retryFailedLoads() || mustReload) page.reload()
}

function registerNetworkHandler() {
  /** Whether the connection was lost or unreliable in the last report. Undefined until the first report. */
  let isLost: boolean | undefined
  connectionMonitor.subscribe((state) => {
    if (state === 'none') openErrorTopTip('网络连接已断开')
    else if (state === 'unknown') openExceptionTopTip('当前网络存在异常')
    else if (isLost !== undefined) {
      if (isLost) openTopTip('网络连接已恢复')
      // Reload after a change from Wi-Fi to mobile data, too: loads may have failed while the Wi-Fi was getting weak.
      reloadAfterNetworkChange(isLost)
      setTimeout(reloadAfterNetworkChange, NETWORK_RETRY_DELAY_MS)
    }
    isLost = state === 'none' || state === 'unknown'
  })
}

// After a login, load the data again that the server has refused to a guest or to a member whose session had expired.
onUserChange(({ state }) => {
  if (state === 'member') mountedLists.retryFailedLoads()
})

/**
 * Called when the app starts. From then on, server responses can show notices, update the session and open the login
 * page, and the page reloads when the network is back.
 */
export function registerGlobalHandlers() {
  http.setRequestCallbacks(createRequestCallbacks)
  registerNetworkHandler()
}
