import { confirm } from '@/core/dialog/confirm'
import { message } from '@/core/dialog/message'
import { openErrorTopTip, openExceptionTopTip, openTopTip } from '@/core/dialog/tips'
import { page } from '@/core/page/page'
import { loginClientModel, type SessionFields } from '@/core/session/loginClientModel'
import { network } from '@/platform/network'
import { ApiErrorCode } from './apiErrorCode'
import { http, type Success } from './http'

/** The kinds of task notices that are no tip. */
const SILENT = 12
const TOAST = 15
const COMPLETE_PROFILE = 16

const session = new loginClientModel()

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
  if (client === null || client?.clientId != null) session.set(client)
}

function openLogin() {
  if (page.getCurrentRoutes().some((route) => route.name === 'login')) return
  page.markCurrentRoute()
  page.go('login')
}

function watchNetwork() {
  let isLost = false
  network.subscribe((state) => {
    if (state === 'none') openErrorTopTip('网络连接已断开')
    else if (state === 'unknown') openExceptionTopTip('当前网络存在异常')
    else if (isLost) {
      page.reload()
      openTopTip('网络连接已恢复')
    }
    isLost = state === 'none' || state === 'unknown'
  })
}

/** What the service's answers and the network set off on the screen and in the session. */
export function startReactions() {
  http.react({
    onRequest() {
      const sender = session.get().get('clientId')
      return (answer) => {
        showNotice(answer)
        // An answer that was on its way while its user left must not bring that user back.
        if (session.get().get('clientId') === sender) refreshSession(answer)
      }
    },
    onRefusal(code, address) {
      if (code === ApiErrorCode.LOGIN_REQUIRED && !address.includes('/login/')) openLogin()
      if (code === ApiErrorCode.APPEAL_REQUIRED) page.go('appeal')
    },
  })
  watchNetwork()
}
