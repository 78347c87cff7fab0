import { useEffect, useState } from 'react'
import { errorHandle } from '@/core/errors/errorHandle'
import { debounce } from '@/core/util/debounce'
import { useStableCallback } from '@/core/util/useStableCallback'

/** Debounce time in ms: lists call `onEndReached` several times while their rows are being measured. */
const DEBOUNCE_MS = 500

/**
 * Returns two functions that call `onBottom` to load the next page: `load` calls it immediately, e.g. for a retry
 * button. `loadMore` is debounced, for use as `onEndReached`.
 */
export function useLoadMore(onBottom: () => unknown) {
  const load = useStableCallback(async () => {
    try {
      await onBottom()
    } catch (error) {
      errorHandle(error)
    }
  })
  const [loadMore] = useState(() => debounce(load, DEBOUNCE_MS))

  useEffect(() => loadMore.cancel, [loadMore])

  return { load, loadMore }
}
