import { useEffect, useRef, useState } from 'react'
import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'

const COUNT_KEY = 'pqo_recipe_collect_count_key'
/** The first recipes that a reader opens tell that they can be collected. */
const TIMES = 3
const DELAY = 6000

const setCount = (count: number) => storage.setItem(COUNT_KEY, JSON.stringify({ count }))

/** Counts this page, and gives whether its reader shall be told of collecting now. The function ends that for good. */
export function useCollectTip(): [isShown: boolean, end: () => void] {
  const [isShown, setShown] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    timer.current = setTimeout(() => setShown(true), DELAY)
    const cancel = () => clearTimeout(timer.current)
    storage.getItem(COUNT_KEY).then((text) => {
      const { count } = readJson<{ count: number }>(text) ?? { count: 1 }
      if (count > TIMES) cancel()
      else setCount(count + 1)
    })
    return cancel
  }, [])

  const end = () => {
    clearTimeout(timer.current)
    setShown(false)
    setCount(TIMES + 1)
  }
  return [isShown, end]
}
