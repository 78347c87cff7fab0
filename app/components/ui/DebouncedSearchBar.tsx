import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'
import { useDebouncedSearch } from './useDebouncedSearch'

interface DebouncedSearchBarProps extends Omit<SearchInputBarProps, 'onSend'> {
  /** Called after a pause in typing, or when the user presses the search key. */
  onSearch(text: string): void
  /** How long the user must stop typing before a search starts, in ms. */
  debounceMs?: number
}

/** A search field that starts searching while the user is still typing. */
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
