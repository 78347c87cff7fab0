import { askForConfirmation, showNotice } from '@/core/dialog/confirm'
import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { type ApiResponse, isResponseMissing, type Success } from '@/core/http/http'
import { addUserIdToKey, userState } from '@/core/session/userState'
import { cutText } from '@/core/util/cutText'
import { parseServerTime } from '@/core/util/dates'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { getServerTime } from '@/core/util/serverTime'
import { tryParseJson } from '@/core/util/tryParseJson'
import { type UnansweredRequest, unansweredRequests } from './unansweredRequests'
import { drafts } from './useDraft'

const SECOND_MS = 1000
const MAX_TITLE_LENGTH = 40
/** Maximum time, in ms, that an editor waits to find out whether its draft has already been sent. */
const MAX_CHECK_TIME_MS = 2 * SECOND_MS

/**
 * Returns whether a record with this creation time can be the one that was just sent, and not an older one with the
 * same text. Also returns true if the time is unknown.
 */
export type RecordTimeCheck = (createTime?: string) => boolean

/** The content for `sendOnce`, how to send it, and how to find out whether it was saved if the response is lost. */
export interface SendOptions<Result, Content = unknown> {
  /** If the user sends the same content again, that's a retry, not a second post. */
  content?: Content
  /**
   * Text by which the user recognizes the content, such as the comment itself. Messages quote it to tell the user that
   * the server has saved this content, although its response was lost.
   */
  title?: string
  /**
   * For payments: title of the page with the user's earlier payments, such as “兑换记录” (order history). A payment
   * without a response may still go through later, so the user is asked to look there before paying again.
   */
  foundIn?: string
  /**
   * Whether to store the request on the phone, in case the app is closed before the response. Always on for payments.
   */
  isKept?: boolean
  send(): Promise<ApiResponse<Result>>
  /**
   * Called if a request got no response, to check whether the server has saved the content. Looks for a record with
   * exactly `sentContent`. `isNew` gets the record's creation time, and returns false if it's an older record with the
   * same text.
   *
   * Resolves to the data that `send` would have returned, to null if there is no such record, and to undefined if the
   * check fails. If the server has no endpoint for this check, pass `reload` instead.
   */
  find?(isNew: RecordTimeCheck, sentContent: Content): Promise<Result | null | undefined>
  /** Reloads the screen, so that the user sees whether the content was saved. */
  reload?(): unknown
  /**
   * Message after a lost response if there is no `find`: tells the user where to check whether the content was saved.
   */
  lostResponseHint?: string
  /**
   * For content that can be edited: updates the saved version with the user's latest text. Resolves to true on success.
   */
  revise?(found: Result): Promise<boolean>
  /**
   * Returns whether the content that was sent earlier is an older version of the current content, so that `revise` may
   * overwrite it. By default, always true.
   */
  isOlderVersion?(sentContent: Content): boolean
  /**
   * A second step after the content has been saved, e.g. entering a new post in a contest. Resolves to true on success.
   * After a failure, the next try doesn't send the content again, but only repeats this step.
   */
  complete?(result: Result): boolean | Promise<boolean>
}

interface PendingRequest {
  userKey: string
  words: string
  since: number
  sent: Promise<Success<unknown> | undefined>
}

/**
 * Pending requests, oldest first. A request is sent only after earlier ones with the same name have ended, because it
 * may have to update what they have saved.
 */
const pendingRequests = new Set<PendingRequest>()
const findPendingRequests = (userKey: string) => [...pendingRequests].filter((sending) => sending.userKey === userKey)

const shortenTitle = (title: string) =>
  title.length > MAX_TITLE_LENGTH ? `${cutText(title, MAX_TITLE_LENGTH)}…` : title

const toSuccessResponse = <Result>(data: Result): Success<Result> => ({ code: 0, msg: '', data })

const createRecordTimeCheck =
  (since: number): RecordTimeCheck =>
  (time) =>
    // The server rounds times down to whole seconds.
    !time || Number(parseServerTime(time)) > since - SECOND_MS

/**
 * Checks whether the server has saved a request that got no response. Resolves to the data of the missing response, to
 * null if no saved content is found, and to undefined if the check fails.
 */
async function findOnServer<Result, Content>(
  { words, since, result }: UnansweredRequest,
  find?: SendOptions<Result, Content>['find'],
) {
  if (result !== undefined) return result as Result
  return find ? find(createRecordTimeCheck(since), tryParseJson(words) as Content) : null
}

/**
 * Sends something that must not be saved twice, such as a comment or an order. If a request gets no response, asks the
 * server whether it has saved the content. If the user tries again, sends the content only if the server doesn't have
 * it:
 *
 *     const sent = await sendOnce(`comment ${contentId}`, { content: text, send: () => http.post(…), find })
 *     if (sent) close()
 *
 * `name` identifies what is sent, and is the same on all screens that send it. Resolves to undefined after a failure,
 * whose error message has already been shown.
 */
export function sendOnce<Result, Content = unknown>(name: string, sending: SendOptions<Result, Content>) {
  const userKey = addUserIdToKey(name)
  const words = JSON.stringify(sending.content) ?? ''
  const others = findPendingRequests(userKey)
  // The same content is already being sent, maybe from a page that has been closed since: wait for that request.
  const same = others.find((other) => other.words === words)
  if (same) return same.sent as Promise<Success<Result> | undefined>
  const former = others.at(-1)
  const sent = Promise.resolve(former?.sent)
    .catch(() => {})
    .then(async (savedFormer) => {
      // If the previous version was saved and can be edited, remember it, so that this version updates it instead of
      // being saved as a second record.
      if (former && savedFormer && sending.revise)
        await unansweredRequests.set(userKey, { words: former.words, since: former.since })
      return sendAndComplete(name, userKey, words, sending)
    })
  const current = { userKey: userKey, words, since: getServerTime(), sent }
  pendingRequests.add(current)
  const end = () => pendingRequests.delete(current)
  sent.then(end, end)
  return sent
}

async function sendAndComplete<Result, Content>(
  name: string,
  userKey: string,
  words: string,
  sending: SendOptions<Result, Content>,
) {
  const sent = await sendUnlessSaved(name, userKey, words, sending)
  if (!sent || !sending.complete) return sent
  const { title, isKept, complete } = sending
  // Remember that the content is saved, in case the app is closed before `complete` has finished.
  await unansweredRequests.set(userKey, { words, title, since: getServerTime(), isKept, result: sent.data })
  if (!(await complete(sent.data))) return
  unansweredRequests.delete(userKey)
  return sent
}

async function sendUnlessSaved<Result, Content>(
  name: string,
  userKey: string,
  words: string,
  { title, foundIn, find, reload, revise, isOlderVersion = () => true, ...sending }: SendOptions<Result, Content>,
): Promise<Success<Result> | undefined> {
  const former = await unansweredRequests.get(userKey)
  const isRetry = former?.words === words
  if (former) {
    const found = await findOnServer(former, find)
    if (found === undefined) return
    if (found === null) {
      if (foundIn && !(await confirmRepeatedPayment(foundIn))) return
    } else if (isRetry || (revise && isOlderVersion(tryParseJson(former.words) as Content))) {
      if (!isRetry && !(await revise?.(found))) return
      unansweredRequests.delete(userKey)
      return toSuccessResponse(found)
    } else if (former.title) {
      if (sending.complete && !(await sending.complete(found))) return
      unansweredRequests.delete(userKey)
      showNotice(`“${shortenTitle(former.title)}”已经发送成功。\n现在写的还没有发送。`)
      discardUneditedDraft(name, former.title)
      reload?.()
      return
    }
  }

  const since = isRetry ? former.since : getServerTime()
  const isKept = sending.isKept || foundIn !== undefined
  const sent: UnansweredRequest = { words, title, since, foundIn, isKept }
  if (isKept) await unansweredRequests.set(userKey, sent)
  // Another user may have logged in meanwhile: don't send this in their name.
  if (addUserIdToKey(name) !== userKey) return
  const answer = await sending.send()
  if (answer.code === 0) {
    unansweredRequests.delete(userKey)
    return answer
  }
  const { code, msg } = answer
  if (!isResponseMissing(answer)) {
    // If the login has expired, `find` may have missed the record of an earlier request. Keep that request, to check
    // again after the next login.
    if (former && code === ApiErrorCode.LOGIN_REQUIRED) unansweredRequests.set(userKey, former)
    // Forget a request that the server has rejected. But keep it if the user logged out before the response arrived:
    // the content may have been saved.
    else if (code !== ApiErrorCode.SENDER_LOGGED_OUT) unansweredRequests.delete(userKey)
    return void message(msg)
  }
  await unansweredRequests.set(userKey, sent)
  const found = await findOnServer(sent, find)
  if (found !== undefined && found !== null) {
    unansweredRequests.delete(userKey)
    return toSuccessResponse(found)
  }
  if (foundIn) showNotice(`没有收到回复，付款可能稍后才会完成。\n请先看一看“${foundIn}”，不要重复付款。`)
  else message(find ? msg : (sending.lostResponseHint ?? '没有收到回复，可能已经发送成功，请先看一看'))
  reload?.()
}

const confirmRepeatedPayment = (foundIn: string) =>
  askForConfirmation(`上次付款还没有结果，可能稍后才会完成。\n“${foundIn}”中有了就不用再付。要重新付款吗？`, {
    ok: '重新付款',
  })

/**
 * Discards a draft that the server has already saved, e.g. if the app was closed before the response arrived. Await
 * this before you show the draft in an editor. It resolves after two seconds at most; if the server is slower, the
 * draft is discarded later. `name` is the name of both the draft and its `sendOnce` request.
 */
export const discardDraftIfSent = <Content>(name: string, find: SendOptions<unknown, Content>['find']) =>
  Promise.race([findAndDiscardSentDraft(name, find), delay(MAX_CHECK_TIME_MS)])

async function findAndDiscardSentDraft<Content>(name: string, find: SendOptions<unknown, Content>['find']) {
  // On a cold start from a deep link, the user's session may not be loaded yet.
  await userState.restore()
  const userKey = addUserIdToKey(name)
  if (findPendingRequests(userKey).length) return
  const sent = await unansweredRequests.get(userKey)
  const found = sent && (await findOnServer(sent, find))
  if (!sent?.title || found === undefined || found === null) return
  // The user may have sent this or another text since the check started.
  if ((await unansweredRequests.get(userKey)) !== sent) return
  // If the user has edited the draft since it was sent, keep the request: `sendOnce` needs it to update the saved
  // version.
  if (!discardUneditedDraft(name, sent.title)) return
  unansweredRequests.delete(userKey)
  message(`“${shortenTitle(sent.title)}”已经发送成功`)
}

/** `title` is the text that was sent. If the draft is different, the user has edited it since. */
function discardUneditedDraft(name: string, title: string) {
  if (drafts.get(name, '').trim() === title.trim()) drafts.discard(name)
  return !drafts.get(name, '')
}
