import { useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { common } from '@/core/style/common'

/** By then new rows have taken their places. */
const SETTLING = 500

/**
 * Calls `load` when the rows have changed and what gets the ref, the spinner below them, is on the screen. A native list
 * reports its end only while it grows, and not for rows that it still draws: below a header, few rows would have the
 * spinner for ever. Without `rows` nothing happens.
 */
export function useVisibleEnd(rows: unknown, load: () => unknown) {
  const end = useRef<View>(null)
  useEffect(() => {
    if (!rows) return
    const check = () =>
      end.current?.measureInWindow((_x, y, width) => {
        // A browser gives no size to what lies on a covered screen. Its user may come back.
        if (!width) timer = setTimeout(check, SETTLING)
        else if (y > 0 && y < common.size.height) load()
      })
    let timer = setTimeout(check, SETTLING)
    return () => clearTimeout(timer)
  }, [rows, load])
  return end
}
