import { isAgreed, notice } from '@/core/dialog/confirm'
import { type ApiResponse, isUnanswered, type Success } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { readTime } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { serviceTime } from '@/core/util/serviceTime'

const SECOND = 1000
const LONGEST_TITLE = 40

/** Whether a row of the service, by its `createTime`, may be what was lost. One without a time may be. */
export type IsNew = (createTime?: string) => boolean

export interface Sending<Result> {
  /** What is sent. The same words sent again are the same thing. */
  words?: unknown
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
  send(): Promise<ApiResponse<Result>>
  /**
   * Asks the service whether it stands: gives what `send` would have given, null when it doesn't stand, and nothing
   * when the service doesn't answer. What counts is the same in all its parts, and new: an older one with these words
   * is another one. Where no request can tell, leave it out and give `reload`.
   */
  find?(isNew: IsNew): Promise<Result | null | undefined>
  /** Shows the user anew what stands already. */
  reload?(): unknown
  /** For what can be changed later on: gives it the words that the user has written since. Gives whether that is done. */
  revise?(found: Result): Promise<boolean>
  /**
   * Does what has to follow, such as putting a new dish into its tribe. Gives whether that is done: else the next try
   * finds what stands, and goes on from there.
   */
  complete?(result: Result): boolean | Promise<boolean>
}

interface Lost {
  words: string
  title?: string
  /** When it was sent for the first time, by the service's clock. */
  since: number
  find?(): Promise<unknown>
}

/** Of each name what was sent and got no answer, which may stand all the same, or what stands and isn't complete. */
const lost = new Map<string, Lost>()
/** What is being sent, by its name and words: who comes back and sends it again meanwhile waits for the first one. */
const underway = new Map<string, Promise<unknown>>()

onUserLeave(() => {
  lost.clear()
  underway.clear()
})

const shorten = (title: string) => (title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}…` : title)

const done = <Result>(data: Result): Success<Result> => ({ code: 0, msg: '', data })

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
export function sendOnce<Result>(name: string, sending: Sending<Result>) {
  const words = JSON.stringify(sending.words) ?? ''
  const id = `${name} ${words}`
  const running = underway.get(id) ?? deliver(name, words, sending).finally(() => underway.delete(id))
  underway.set(id, running)
  return running as Promise<Success<Result> | undefined>
}

async function deliver<Result>(name: string, words: string, sending: Sending<Result>) {
  const sent = await settle(name, words, sending)
  if (!sent || !sending.complete || (await sending.complete(sent.data))) return sent
  return keep(name, { words, since: serviceTime(), find: async () => sent.data })
}

async function settle<Result>(
  name: string,
  words: string,
  sending: Sending<Result>,
): Promise<Success<Result> | undefined> {
  const former = lost.get(name)
  const isRetry = former?.words === words
  if (former?.find) {
    const found = (await former.find()) as Result | null | undefined
    if (found === undefined) return
    lost.delete(name)
    if (found !== null) {
      if (isRetry) return done(found)
      if (sending.revise) return (await sending.revise(found)) ? done(found) : keep(name, former)
      if (former.title) {
        notice(`“${shorten(former.title)}”已经发送成功。\n现在写的还没有发送。`)
        sending.reload?.()
        return
      }
    } else if (sending.foundIn && !(await isPaidAgain(sending.foundIn))) return keep(name, former)
  }

  const since = isRetry ? former.since : serviceTime()
  // The service leaves out what is less than a second.
  const isNew: IsNew = (time) => !time || Number(readTime(time)) > since - SECOND
  const find = sending.find?.bind(sending, isNew)
  const answer = await sending.send()
  if (answer.code === 0) {
    lost.delete(name)
    return answer
  }
  const { msg } = answer
  if (!isUnanswered(answer)) return void message(msg)
  lost.set(name, { words, title: sending.title, since, find })
  const found = await find?.()
  if (found !== undefined && found !== null) {
    lost.delete(name)
    return done(found)
  }
  if (sending.foundIn) notice(`没有收到回复，付款可能稍后才会完成。\n请先看一看“${sending.foundIn}”，不要重复付款。`)
  else message(find ? msg : '没有收到回复，可能已经发送成功，请先看一看')
  sending.reload?.()
}

const isPaidAgain = (foundIn: string) =>
  isAgreed(`上次付款还没有结果，可能稍后才会完成。\n“${foundIn}”中有了就不用再付。要重新付款吗？`, { ok: '重新付款' })

function keep(name: string, sent: Lost) {
  lost.set(name, sent)
  return undefined
}
