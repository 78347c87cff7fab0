import { message } from '@/core/dialog/message'
import { onUserLeave } from '@/core/session/userState'
import { type ApiResponse, isUnanswered, type Success } from './http'

export interface Sending<Result> {
  /** What is sent. The same words sent again are the same thing. */
  words?: unknown
  send(): Promise<ApiResponse<Result>>
  /**
   * Asks the service whether it stands: gives what `send` would have given, null when it doesn't stand, and nothing
   * when the service doesn't answer. It may remember what stood before the first try. Where no request can tell, leave
   * it out and give `look`.
   */
  find?(): Promise<Result | null | undefined>
  /** Shows the user anew what stands already. */
  look?(): unknown
  /** For what can be changed later on: gives it the words that the user has written since. Gives whether that is done. */
  revise?(found: Result): Promise<boolean>
}

interface Lost {
  words: string
  find?(): Promise<unknown>
}

/** Of each name what was sent and got no answer. It may stand all the same. */
const lost = new Map<string, Lost>()
/** What is being sent, by its name and words: who comes back and sends it again meanwhile waits for the first one. */
const underway = new Map<string, Promise<unknown>>()

onUserLeave(() => {
  lost.clear()
  underway.clear()
})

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

async function deliver<Result>(
  name: string,
  words: string,
  sending: Sending<Result>,
): Promise<Success<Result> | undefined> {
  const former = lost.get(name)
  if (former?.find) {
    const found = (await former.find()) as Result | null | undefined
    if (found === undefined) return
    lost.delete(name)
    if (found !== null) {
      if (words === former.words) return done(found)
      if (sending.revise) return (await sending.revise(found)) ? done(found) : keep(name, former)
    }
  }

  // A finder remembers what stood before it was sent for the first time.
  const find = sending.find?.bind(sending)
  const answer = await sending.send()
  if (answer.code === 0) {
    lost.delete(name)
    return answer
  }
  const { msg } = answer
  if (!isUnanswered(answer)) return void message(msg)
  lost.set(name, { words, find })
  const found = await find?.()
  if (found !== undefined && found !== null) {
    lost.delete(name)
    return done(found)
  }
  message(find ? msg : '没有收到回复，可能已经发送成功，请先看一看')
  sending.look?.()
}

function keep(name: string, former: Lost) {
  lost.set(name, former)
  return undefined
}
