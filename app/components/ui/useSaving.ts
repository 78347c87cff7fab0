import { useRef } from 'react'
import type { Sent } from '@/core/sending/useDraft'

/**
 * Saves what a form holds, and closes it. What the user has typed meanwhile keeps it open. `save` gives false, or a
 * promise of it, after a failure, of which the user has read.
 */
export function useSaving<Value>(value: Value, save: (value: Value) => Sent, close: () => void) {
  const latest = useRef(value)
  latest.current = value
  return async () => {
    if ((await save(value)) !== false && latest.current === value) close()
  }
}
