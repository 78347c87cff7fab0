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
 * given up, or its user leaves:
 *
 *     const [text, setText, forget] = useDraft(`rating ${contentId}`, '')
 *
 * All that show the same draft change together: who leaves while it is being sent, and comes back, sees it go.
 */
export function useDraft<Value>(name: string, initial: Value) {
  const value = useSyncExternalStore(subscribe, () => drafts.get<Value | undefined>(name, undefined)) ?? initial
  const write = (next: Value) => {
    if (next === initial) drafts.forget(name)
    else drafts.set(name, next)
  }
  return [value, write, () => write(initial)] as const
}
