import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'
import { useLiveSearch } from './useLiveSearch'

interface LiveSearchBarProps extends Omit<SearchInputBarProps, 'onSend'> {
  /** Called when the user has stopped typing for a while, or presses the search key. */
  onSearch(text: string): void
  /** How long that while is, in milliseconds. */
  wait?: number
}

/** A search field for results that follow what the user types. */
export function LiveSearchBar({ onSearch, onTextChange, wait = 1500, ...bar }: LiveSearchBarProps) {
  const searchLater = useLiveSearch(onSearch, wait)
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
