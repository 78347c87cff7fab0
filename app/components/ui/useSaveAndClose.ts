import { useRef } from 'react'
import type { SendResult } from '@/core/sending/useDraft'

/**
 * Returns a function that saves a form and then closes it. The form stays open if `save` returns or resolves to false
 * (after telling the user why), or if the user has changed the value while it was being saved.
 */
export function useSaveAndClose<Value>(value: Value, save: (value: Value) => SendResult, close: () => void) {
  const latest = useRef(value)
  latest.current = value
  return async () => {
    if ((await save(value)) !== false && latest.current === value) close()
  }
}
