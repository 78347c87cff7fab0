import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'
import { useDebouncedSearch } from './useDebouncedSearch'

interface DebouncedSearchBarProps extends Omit<SearchInputBarProps, 'onSend'> {
  /** Called after a pause in typing, or when the user presses the search key. */
  onSearch(text: string): void
  debounceMs?: number
}

export function DebouncedSearchBar({ onSearch, onTextChange, debounceMs = 1500, ...bar }: DebouncedSearchBarProps) {
  const searchLater = useDebouncedSearch(onSearch, debounceMs)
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
