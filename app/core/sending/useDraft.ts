import { useSyncExternalStore } from 'react'
import { onUserLeave } from '@/core/session/userState'

const held = new Map<string, unknown>()
onUserLeave(() => held.clear())

const listeners = new Set<() => void>()
const announce = () => {
  for (const listener of listeners) listener()
}
function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** What users have written and not sent yet, for models. A component has `useDraft`. */
export const drafts = {
  get: <Value>(name: string, initial: Value) => (held.has(name) ? (held.get(name) as Value) : initial),
  set(name: string, value: unknown) {
    held.set(name, value)
    announce()
  },
  forget(name: string) {
    held.delete(name)
    announce()
  },
}

/**
 * What the user writes, which outlives its page or sheet, whatever closes that. It is there again until it is sent,
 * given up, or its user leaves. The name tells what it is about: two records never share a draft.
 *
 *     const [text, setText, draft] = useDraft(`answer ${questionId}`, '')
 *     const publish = () => draft.send((text) => action('addAnswer', text))
 *
 * All that show the same draft change together: who leaves while it is being sent, and comes back, sees it go.
 */
export function useDraft<Value>(name: string, initial: Value) {
  const read = () => drafts.get(name, initial)
  const value = useSyncExternalStore(subscribe, read)
  const write = (next: Value) => {
    if (next === initial) drafts.forget(name)
    else drafts.set(name, next)
  }
  const draft = {
    /**
     * Gives the task what is written. Unless the task gives false or a promise of it, that is sent: the draft goes,
     * but for what the user has changed meanwhile. Gives whether it is sent.
     */
    async send(task: (value: Value) => unknown) {
      const isSent = (await task(value)) !== false
      if (isSent && read() === value) drafts.forget(name)
      return isSent
    },
    giveUp: () => drafts.forget(name),
  }
  return [value, write, draft] as const
}
