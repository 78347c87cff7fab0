import { useEffect, useRef, useState } from 'react'
import { jsonStorage } from '@/core/util/jsonStorage'

const TIP_COUNT_KEY = 'pqo_recipe_collect_count_key'
/** Maximum number of recipe pages on which the tip is shown. */
const MAX_TIP_COUNT = 3
const TIP_DELAY_MS = 6000

const storeTipCount = (count: number) => jsonStorage.set(TIP_COUNT_KEY, { count })

/**
 * Returns whether to show the tip that recipes can be collected (bookmarked), and a function that hides it forever.
 * Each mount of the hook counts as one opened recipe page.
 */
export function useCollectTip(): [isShown: boolean, end: () => void] {
  const [isShown, setShown] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    timer.current = setTimeout(() => setShown(true), TIP_DELAY_MS)
    const cancel = () => clearTimeout(timer.current)
    jsonStorage.get<{ count: number }>(TIP_COUNT_KEY).then(({ count } = { count: 1 }) => {
      if (count > MAX_TIP_COUNT) cancel()
      else storeTipCount(count + 1)
    })
    return cancel
  }, [])

  const end = () => {
    clearTimeout(timer.current)
    setShown(false)
    storeTipCount(MAX_TIP_COUNT + 1)
  }
  return [isShown, end]
}
