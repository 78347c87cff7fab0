import { askForConfirmation } from '@/core/dialog/confirm'
import { http, isResponseMissing, type Success } from '@/core/http/http'
import { overlays } from '@/core/overlay/overlays'
import { addUserIdToKey } from '@/core/session/userState'
import { computeMd5 } from '@/core/util/computeMd5'
import { jsonStorage } from '@/core/util/jsonStorage'
import { message } from '@/core/util/message'
import { withoutLoading } from './loading'
import { page } from './page'

const STORAGE_KEY = 'pqo_unanswered_requests'
const NO_RESPONSE_TEXT = '没有收到回复，但可能已经成功了'

/**
 * Hashes of the requests without a response: the server may have processed them or not. They are stored on the phone,
 * because the app may be closed before the response arrives.
 */
const loadingUnanswered = jsonStorage.get<string[]>(STORAGE_KEY).then((hashes) => new Set(hashes))
const storeUnanswered = (hashes: Set<string>) => jsonStorage.set(STORAGE_KEY, [...hashes])

const pendingRequests = new Map<string, Promise<unknown>>()

/**
 * Sends a POST request that must not be repeated by accident, such as a comment or an order:
 *
 *     const sent = await sendOnce('/feedback/addProposal', { description }, '/account/feedback')
 *     if (sent) close()
 *
 * If no response arrives, the server may have processed the request or not. So if the user sends the same again, a
 * dialog asks whether to repeat it, and offers to open `pageToCheck`, which shows whether the first request succeeded.
 *
 * Resolves to the response, or to undefined after a failure, whose error message has already been shown.
 */
export function sendOnce<Result>(path: string, body: object, pageToCheck: string) {
  const hash = computeMd5(addUserIdToKey(path + JSON.stringify(body)))
  const request = pendingRequests.get(hash) ?? send(hash, path, body, pageToCheck)
  pendingRequests.set(hash, request)
  return request.finally(() => pendingRequests.delete(hash)) as Promise<Success<Result> | undefined>
}

async function send(hash: string, path: string, body: object, pageToCheck: string) {
  const unanswered = await loadingUnanswered
  if (unanswered.has(hash) && !(await withoutLoading(confirmRepetition(pageToCheck)))) return
  if (!http.isOffline) await storeUnanswered(unanswered.add(hash))
  const response = await http.post(path, body)
  if (!isResponseMissing(response) && unanswered.delete(hash)) storeUnanswered(unanswered)
  if (response.code === 0) return response
  message(unanswered.has(hash) ? NO_RESPONSE_TEXT : response.msg)
}

async function confirmRepetition(pageToCheck: string) {
  let wantsToCheck = false
  const onPress = () => {
    wantsToCheck = true
  }
  const canRepeat = await askForConfirmation(`上次${NO_RESPONSE_TEXT}。\n要重新提交吗？`, {
    ok: '重新提交',
    cancelButton: { text: '去看看', onPress },
  })
  if (wantsToCheck) {
    // Close the sheet in which the user has written: it would cover the page. The text stays in its draft. There may be
    // a tip above the sheet, e.g. that the connection is back.
    while (overlays.isScreenCovered() && overlays.hideView());
    // Unlike `page.go`, this reloads the page if the user is already there.
    page.openFromOutside(pageToCheck)
  }
  return canRepeat
}
