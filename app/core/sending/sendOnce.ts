import { isAgreed, notice } from '@/core/dialog/confirm'
import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { type ApiResponse, isUnanswered, type Success } from '@/core/http/http'
import { toOwn, userState } from '@/core/session/userState'
import { readTime } from '@/core/util/dates'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { readJson } from '@/core/util/readJson'
import { serviceTime } from '@/core/util/serviceTime'
import { type Unanswered, unanswered } from './unanswered'
import { drafts } from './useDraft'

const SECOND = 1000
const LONGEST_TITLE = 40
/** Who wants to write waits no longer for the service. */
const LONGEST_CHECK = 2 * SECOND

/** Whether a row of the service, by its `createTime`, may be what was lost. One without a time may be. */
export type IsNew = (createTime?: string) => boolean

export interface Sending<Result, Words = unknown> {
  /** What is sent. The same words sent again are the same thing. */
  words?: Words
  /**
   * By what the user knows it. Who has changed the words after a lost answer reads first that this stands already, and
   * nothing else is sent before the next try.
   */
  title?: string
  /**
   * For what is paid: where the user will find it, such as “兑换记录”. The service may still do later what `find` doesn't
   * find now, so the user is sent there, and asked before it is sent again.
   */
  foundIn?: string
  /** The app may end before the answer is there: the phone remembers this one, as it does what is paid. */
  isKept?: boolean
  send(): Promise<ApiResponse<Result>>
  /**
   * Asks the service whether it stands: gives what `send` would have given, null when it doesn't stand, and nothing
   * when the service doesn't answer. What counts is the same in all its parts, and new: an older one with these words
   * is another one. The words are those that were sent, maybe by an earlier run of the app: the user may have changed
   * them since. Where no request can tell, leave it out and give `reload`.
   */
  find?(isNew: IsNew, words: Words): Promise<Result | null | undefined>
  /** Shows the user anew what stands already. */
  reload?(): unknown
  /** Tells the user where to look when no request can tell. */
  advice?: string
  /** For what can be changed later on: gives it the words that the user has written since. Gives whether that is done. */
  revise?(found: Result): Promise<boolean>
  /** Whether what was sent in these words is still what the user writes about. Else it stays as it is. */
  isSame?(words: Words): boolean
  /**
   * Does what has to follow, such as putting a new dish into its tribe. Gives whether that is done: else the next try
   * finds what stands, and goes on from there.
   */
  complete?(result: Result): boolean | Promise<boolean>
}

interface Underway {
  own: string
  words: string
  since: number
  sent: Promise<Success<unknown> | undefined>
}

/** What is being sent, the oldest first. Of one name, each waits until it is known what has become of the one before. */
const underway = new Set<Underway>()
const findUnderway = (own: string) => [...underway].filter((sending) => sending.own === own)

const shorten = (title: string) => (title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}…` : title)

const done = <Result>(data: Result): Success<Result> => ({ code: 0, msg: '', data })

const isNewSince =
  (since: number): IsNew =>
  (time) =>
    // The service leaves out what is less than a second.
    !time || Number(readTime(time)) > since - SECOND

/** Gives what stands of it, as `find` does. Where no request can tell, it counts as lost. */
async function lookFor<Result, Words>({ words, since, result }: Unanswered, find?: Sending<Result, Words>['find']) {
  if (result !== undefined) return result as Result
  return find ? find(isNewSince(since), readJson(words) as Words) : null
}

/**
 * Sends what may stand only once: a comment, a dish, an order. When an answer is lost, the service is asked whether the
 * thing stands, before anything is sent again; what it finds counts as sent.
 *
 *     const sent = await sendOnce(`comment ${contentId}`, { words: text, send: () => http.post(…), find })
 *     if (sent) close()
 *
 * The name is the same for all screens that send the same thing. After a failure, of which the user has read by then,
 * it gives nothing.
 */
export function sendOnce<Result, Words = unknown>(name: string, sending: Sending<Result, Words>) {
  const own = toOwn(name)
  const words = JSON.stringify(sending.words) ?? ''
  const others = findUnderway(own)
  // Who comes back and sends it again meanwhile waits for the first one.
  const same = others.find((other) => other.words === words)
  if (same) return same.sent as Promise<Success<Result> | undefined>
  const former = others.at(-1)
  const sent = Promise.resolve(former?.sent)
    .catch(() => {})
    .then(async (stands) => {
      // What can be changed is still the same thing: these words take the place of the former ones.
      if (former && stands && sending.revise) await unanswered.set(own, { words: former.words, since: former.since })
      return deliver(name, own, words, sending)
    })
  const current = { own, words, since: serviceTime(), sent }
  underway.add(current)
  const end = () => underway.delete(current)
  sent.then(end, end)
  return sent
}

async function deliver<Result, Words>(name: string, own: string, words: string, sending: Sending<Result, Words>) {
  const sent = await settle(name, own, words, sending)
  if (!sent || !sending.complete) return sent
  const { title, isKept, complete } = sending
  // The app may end before that is done, too.
  await unanswered.set(own, { words, title, since: serviceTime(), isKept, result: sent.data })
  if (!(await complete(sent.data))) return
  unanswered.delete(own)
  return sent
}

async function settle<Result, Words>(
  name: string,
  own: string,
  words: string,
  { title, foundIn, find, reload, revise, isSame = () => true, ...sending }: Sending<Result, Words>,
): Promise<Success<Result> | undefined> {
  const former = await unanswered.get(own)
  const isRetry = former?.words === words
  if (former) {
    const found = await lookFor(former, find)
    if (found === undefined) return
    if (found === null) {
      if (foundIn && !(await isPaidAgain(foundIn))) return
    } else if (isRetry || (revise && isSame(readJson(former.words) as Words))) {
      if (!isRetry && !(await revise?.(found))) return
      unanswered.delete(own)
      return done(found)
    } else if (former.title) {
      if (sending.complete && !(await sending.complete(found))) return
      unanswered.delete(own)
      notice(`“${shorten(former.title)}”已经发送成功。\n现在写的还没有发送。`)
      forgetDraft(name, former.title)
      reload?.()
      return
    }
  }

  const since = isRetry ? former.since : serviceTime()
  const isKept = sending.isKept || foundIn !== undefined
  const sent: Unanswered = { words, title, since, foundIn, isKept }
  if (isKept) await unanswered.set(own, sent)
  // Who has left meanwhile sends nothing in the next one's name.
  if (toOwn(name) !== own) return
  const answer = await sending.send()
  if (answer.code === 0) {
    unanswered.delete(own)
    return answer
  }
  const { code, msg } = answer
  if (!isUnanswered(answer)) {
    // A guest may not have found the former one. It is looked for again once its member is back.
    if (former && code === ApiErrorCode.LOGIN_REQUIRED) unanswered.set(own, former)
    // Who has logged out meanwhile never reads whether it is paid.
    else if (code !== ApiErrorCode.SENDER_GONE) unanswered.delete(own)
    return void message(msg)
  }
  await unanswered.set(own, sent)
  const found = await lookFor(sent, find)
  if (found !== undefined && found !== null) {
    unanswered.delete(own)
    return done(found)
  }
  if (foundIn) notice(`没有收到回复，付款可能稍后才会完成。\n请先看一看“${foundIn}”，不要重复付款。`)
  else message(find ? msg : (sending.advice ?? '没有收到回复，可能已经发送成功，请先看一看'))
  reload?.()
}

const isPaidAgain = (foundIn: string) =>
  isAgreed(`上次付款还没有结果，可能稍后才会完成。\n“${foundIn}”中有了就不用再付。要重新付款吗？`, { ok: '重新付款' })

/**
 * To be awaited before a draft is offered whose name is that of its sending: it may stand already, though the answer
 * was lost or the app has ended before that. Then the draft goes, and the user reads so: later, if the service is slow,
 * which keeps nobody from writing.
 */
export const checkDraft = <Words>(name: string, find: Sending<unknown, Words>['find']) =>
  Promise.race([forgetSent(name, find), delay(LONGEST_CHECK)])

async function forgetSent<Words>(name: string, find: Sending<unknown, Words>['find']) {
  // A link may open a page before the phone has told who uses it.
  await userState.restore()
  const own = toOwn(name)
  if (findUnderway(own).length) return
  const sent = await unanswered.get(own)
  const found = sent && (await lookFor(sent, find))
  if (!sent?.title || found === undefined || found === null) return
  // The user may have sent it again meanwhile, or another one.
  if ((await unanswered.get(own)) !== sent) return
  // What has been changed since is settled when it is sent: it may have to change what stands.
  if (!forgetDraft(name, sent.title)) return
  unanswered.delete(own)
  message(`“${shorten(sent.title)}”已经发送成功`)
}

/** What stands isn't offered again. What the user has written since is: gives whether there is nothing of that. */
function forgetDraft(name: string, title: string) {
  if (drafts.get(name, '').trim() === title.trim()) drafts.forget(name)
  return !drafts.get(name, '')
}
