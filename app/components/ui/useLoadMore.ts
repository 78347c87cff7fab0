import { useEffect, useState } from 'react'
import { errorHandle } from '@/core/errors/errorHandle'
import { debounce } from '@/core/util/debounce'
import { useStable } from '@/core/util/useStable'
import { network } from '@/platform/network'

/** A list reports its end again and again while its rows are measured. */
const BURST = 500

/**
 * Turns a burst of end-reached events into one load, and loads when the network is back. After a load that
 * gave false or was rejected there is a `retry`, for as long as the list has as many rows as then.
 */
export function useLoadMore(rowCount: number, onBottom: () => unknown) {
  const [failedCount, setFailedCount] = useState<number>()
  const load = useStable(async () => {
    setFailedCount(undefined)
    try {
      if ((await onBottom()) === false) setFailedCount(rowCount)
    } catch (error) {
      setFailedCount(rowCount)
      errorHandle(error)
    }
  })
  const [loadMore] = useState(() => debounce(load, BURST))

  useEffect(() => {
    let last: string | undefined
    const unsubscribe = network.subscribe((type) => {
      if (last === 'none' && type !== 'none') loadMore()
      last = type
    })
    return () => {
      unsubscribe()
      loadMore.cancel()
    }
  }, [loadMore])

  return { loadMore, retry: failedCount === rowCount ? load : undefined }
}
