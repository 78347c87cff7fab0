import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'
import { useDebouncedSearch } from './useDebouncedSearch'

const SEARCH_DELAY_MS = 1500

interface DebouncedSearchBarProps extends Omit<SearchInputBarProps, 'onSend'> {
  /** Called after a pause in typing, or when the user presses the search key. */
  onSearch(text: string): void
}

export function DebouncedSearchBar({ onSearch, onTextChange, ...bar }: DebouncedSearchBarProps) {
  const searchLater = useDebouncedSearch(onSearch, SEARCH_DELAY_MS)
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
