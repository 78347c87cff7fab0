import { useEffect, useRef, useState } from 'react'
import { storedJson } from '@/core/util/storedJson'

const COUNT_KEY = 'pqo_recipe_collect_count_key'
/** The first recipes that a reader opens tell that they can be collected. */
const TIMES = 3
const DELAY = 6000

const setCount = (count: number) => storedJson.set(COUNT_KEY, { count })

/** Counts this page, and gives whether its reader shall be told of collecting now. The function ends that for good. */
export function useCollectTip(): [isShown: boolean, end: () => void] {
  const [isShown, setShown] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    timer.current = setTimeout(() => setShown(true), DELAY)
    const cancel = () => clearTimeout(timer.current)
    storedJson.get<{ count: number }>(COUNT_KEY).then(({ count } = { count: 1 }) => {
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
