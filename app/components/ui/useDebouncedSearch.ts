import { useEffect, useState } from 'react'
import { debounce } from '@/core/util/debounce'
import { useStableCallback } from '@/core/util/useStableCallback'
import { isComposing } from '@/platform/composing'

/**
 * Returns a debounced `onSearch`, to be called on every change of the text. It searches once the user has stopped
 * typing for `wait` ms, but not while an input method is still composing a word, e.g. from Pinyin.
 */
export function useDebouncedSearch(onSearch: (text: string) => void, wait: number) {
  const search = useStableCallback((text: string): void => (isComposing() ? searchLater(text) : onSearch(text)))
  const [searchLater] = useState(() => debounce(search, wait))
  useEffect(() => searchLater.cancel, [searchLater])
  return searchLater
}
