import { useState } from 'react'
import { onUserLeave } from '@/core/session/userState'

const held = new Map<string, unknown>()
onUserLeave(() => held.clear())

/** What users have written and not sent yet, for models. A component has `useDraft`. */
export const drafts = {
  get: <Value>(name: string, initial: Value) => (held.has(name) ? (held.get(name) as Value) : initial),
  set: (name: string, value: unknown) => void held.set(name, value),
  forget: (name: string) => void held.delete(name),
}

/**
 * What the user writes, which outlives its page or sheet, whatever closes that. It is there again until it is sent,
 * given up, or its user leaves:
 *
 *     const [text, setText, forget] = useDraft(`rating ${contentId}`, '')
 */
export function useDraft<Value>(name: string, initial: Value) {
  const [value, setValue] = useState(() => drafts.get(name, initial))
  const write = (next: Value) => {
    setValue(next)
    if (next === initial) drafts.forget(name)
    else drafts.set(name, next)
  }
  return [value, write, () => write(initial)] as const
}
