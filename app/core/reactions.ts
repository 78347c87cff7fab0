import { confirm } from '@/core/dialog/confirm'
import { openErrorTopTip, openExceptionTopTip, openTopTip } from '@/core/dialog/tips'
import { everywhere } from '@/core/list/everywhere'
import { loginPage } from '@/core/page/loginPage'
import { page } from '@/core/page/page'
import type { SessionFields } from '@/core/session/session'
import { onUserLeave, userState } from '@/core/session/userState'
import { message } from '@/core/util/message'
import { network } from '@/platform/network'
import { ApiErrorCode } from './errors/apiErrorCode'
import { type Exchange, http, type Success } from './http/http'

/** The kinds of task notices that are no tip. */
const SILENT = 12
const TOAST = 15
const COMPLETE_PROFILE = 16

const getClientId = () => userState.get().client.get('clientId')

function showNotice({ remindPoint }: Success<unknown>) {
  const notice = remindPoint?.data?.[0]
  const address = page.getCurrentUrl().toLowerCase()
  // The daily sign-in page shows the tasks itself.
  if (!notice || !address || address.includes('signinwheel')) return
  const { text } = notice
  const type = Number.parseInt(String(notice.remindType), 10)
  if (type === SILENT) return
  if (type === TOAST) message(text)
  else if (type === COMPLETE_PROFILE) confirm(text, () => page.go('/account/profile'))
  else openTopTip(text)
}

/** Answers carry the user's record when it has changed, and null when nobody is logged in any more. */
function refreshSession({ data }: Success<unknown>) {
  const client = (data as { client?: SessionFields | null } | null)?.client
  if (client === null || client?.clientId != null) userState.tellAnswer(client)
}

/** How often somebody has logged out: who comes back is not the one who has left. */
let departures = 0
onUserLeave(() => {
  departures++
})

/** What logs in or out. These two only tell who is logged in, or want that. */
const isAboutLogin = (address: string) => address.includes('/login/') && !/\/(islogin|deleteAccount)$/.test(address)

function startExchange(address: string): Exchange {
  const sender = getClientId()
  const formerDepartures = departures
  const formerEnds = userState.getEnds()
  const leadToLogin = loginPage.forRequest()
  const isSenderHere = () => getClientId() === sender
  const hasEnded = () => userState.getEnds() !== formerEnds
  // An answer that itself logs in or out always counts.
  const isLogin = isAboutLogin(address)
  return {
    // What a guest has asked for still arrives after the login, and what a member has after the session's end.
    isForNobody(refusal) {
      if (isLogin || !Number(sender)) return false
      // The first refusal has told the user that the session has ended.
      const isRepeated = refusal === ApiErrorCode.LOGIN_REQUIRED && hasEnded()
      return isRepeated || departures !== formerDepartures
    },

    onSuccess(answer) {
      showNotice(answer)
      if (isLogin || (isSenderHere() && !hasEnded())) refreshSession(answer)
    },

    onRefusal(code, isOnTap) {
      if (code === ApiErrorCode.APPEAL_REQUIRED) page.go('appeal')
      if (code !== ApiErrorCode.LOGIN_REQUIRED || isLogin || !isSenderHere()) return
      // Pages that went on asking as a user whom the service has forgotten would open the login again and again.
      userState.tell('refusal')
      leadToLogin(isOnTap)
    },
  }
}

/** A phone reports a connection some moments before anything gets through it. */
const CONNECTING_TIME = 3000

function watchNetwork() {
  let isLost = false
  network.subscribe((state) => {
    if (state === 'none') openErrorTopTip('网络连接已断开')
    else if (state === 'unknown') openExceptionTopTip('当前网络存在异常')
    else if (isLost) {
      page.reload()
      everywhere.loadFailed()
      setTimeout(everywhere.loadFailed, CONNECTING_TIME)
      openTopTip('网络连接已恢复')
    }
    isLost = state === 'none' || state === 'unknown'
  })
}

/** What the service's answers and the network set off on the screen and in the session. */
export function startReactions() {
  http.react(startExchange)
  watchNetwork()
}
