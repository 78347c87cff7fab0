import { useEffect, useState } from 'react'
import { debounce } from '@/core/util/debounce'
import { useStable } from '@/core/util/useStable'
import { isComposing } from '@/platform/composing'

/** Takes each change of a text, and searches for it when the user has stopped typing for so many milliseconds. */
export function useLiveSearch(onSearch: (text: string) => void, wait: number) {
  const search = useStable((text: string): void => (isComposing() ? searchLater(text) : onSearch(text)))
  const [searchLater] = useState(() => debounce(search, wait))
  useEffect(() => searchLater.cancel, [searchLater])
  return searchLater
}
