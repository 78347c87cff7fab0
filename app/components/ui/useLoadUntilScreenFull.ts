import { useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { common } from '@/core/style/common'

/** Time to wait until new rows are laid out, in ms. */
const LAYOUT_DELAY_MS = 500

/**
 * Loads more pages until the rows of a list fill the screen: after each change of the rows, loads the next page if the
 * spinner at the end of the list is still visible. The event `onEndReached` isn't enough for this, because phones don't
 * always send it when the rows are too few to scroll.
 *
 * Returns the ref for the spinner. If there are no more rows to load, pass false as `rows`.
 */
export function useLoadUntilScreenFull(rows: unknown, load: () => unknown) {
  const endRef = useRef<View>(null)
  useEffect(() => {
    if (!rows) return
    const check = () =>
      endRef.current?.measureInWindow((_x, y, width) => {
        // In browsers, views on a hidden screen have no size. Check again later, as the user may return to the screen.
        if (!width) timer = setTimeout(check, LAYOUT_DELAY_MS)
        else if (y > 0 && y < common.size.height) load()
      })
    let timer = setTimeout(check, LAYOUT_DELAY_MS)
    return () => clearTimeout(timer)
  }, [rows, load])
  return endRef
}
