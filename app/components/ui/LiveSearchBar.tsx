import { useEffect, useState } from 'react'
import { debounce } from '@/core/util/debounce'
import { useStable } from '@/core/util/useStable'
import { isComposing } from '@/platform/composing'
import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'

interface LiveSearchBarProps extends Omit<SearchInputBarProps, 'onSend'> {
  /** Called when the user has stopped typing for a while, or presses the search key. */
  onSearch(text: string): void
  /** How long that while is, in milliseconds. */
  wait?: number
}

/** A search field for results that follow what the user types. */
export function LiveSearchBar({ onSearch, onTextChange, wait = 1500, ...bar }: LiveSearchBarProps) {
  const search = useStable((text: string): void => (isComposing() ? searchLater(text) : onSearch(text)))
  const [searchLater] = useState(() => debounce(search, wait))
  useEffect(() => searchLater.cancel, [searchLater])

  const change = (text: string) => {
    onTextChange?.(text)
    searchLater(text)
  }
  const send = (text: string) => {
    searchLater.cancel()
    onSearch(text)
  }
  return <SearchInputBar {...bar} onTextChange={change} onSend={send} />
}
