import { useState } from 'react'
import { onUserLeave } from '@/core/session/userState'

const drafts = new Map<string, unknown>()
onUserLeave(() => drafts.clear())

/**
 * What the user writes, which outlives its page or sheet, whatever closes that. It is there again until it is sent,
 * given up, or its user leaves:
 *
 *     const [text, setText, forget] = useDraft(`rating ${contentId}`, '')
 */
export function useDraft<Value>(name: string, initial: Value) {
  const [value, setValue] = useState(() => (drafts.has(name) ? (drafts.get(name) as Value) : initial))
  const write = (next: Value) => {
    setValue(next)
    if (next === initial) drafts.delete(name)
    else drafts.set(name, next)
  }
  return [value, write, () => write(initial)] as const
}
