import { useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { common } from '@/core/style/common'

/** By then new rows have taken their places. */
const SETTLING = 500

/**
 * Calls `load` when the rows have changed and the view that gets the ref, below them, is on the screen. Native lists
 * report their end too early for that: few rows that come under a header would have a spinner below them for ever.
 * Without `rows` nothing happens.
 */
export function useVisibleEnd(rows: unknown, load: () => unknown) {
  const end = useRef<View>(null)
  useEffect(() => {
    if (!rows) return
    const look = () =>
      end.current?.measureInWindow((_x, y, width) => {
        // A browser gives no size to what lies on a covered screen.
        if (width > 0 && y > 0 && y < common.size.height) load()
      })
    const timer = setTimeout(look, SETTLING)
    return () => clearTimeout(timer)
  }, [rows, load])
  return end
}
