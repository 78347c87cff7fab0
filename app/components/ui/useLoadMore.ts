import { useEffect, useState } from 'react'
import { errorHandle } from '@/core/errors/errorHandle'
import { debounce } from '@/core/util/debounce'
import { useStable } from '@/core/util/useStable'

/** A list reports its end again and again while its rows are measured. */
const BURST = 500

/** `load` loads at once, `loadMore` turns a burst of end-reached events into one load. */
export function useLoadMore(onBottom: () => unknown) {
  const load = useStable(async () => {
    try {
      await onBottom()
    } catch (error) {
      errorHandle(error)
    }
  })
  const [loadMore] = useState(() => debounce(load, BURST))

  useEffect(() => loadMore.cancel, [loadMore])

  return { load, loadMore }
}
