import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PageState } from '@/core/list/PageHelper'
import { listProps } from './ListView'
import { NavBar, type NavBarProps } from './NavBar'
import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'

interface SearchPageProps extends Pick<NavBarProps, 'right'> {
  /** Fills the place of the title. */
  field: ReactNode
  children: ReactNode
}

/** A screen with a search field at its top. */
export const SearchPage = ({ field, right = () => <View style={styles.margin} />, children }: SearchPageProps) => (
  <View style={styles.page}>
    <NavBar left={{ type: 'back' }} title={() => field} right={right} />
    {children}
  </View>
)

interface SearchButtonPageProps extends Pick<SearchInputBarProps, 'placeholder' | 'defaultValue'> {
  /** Nothing waits for it: the next search can begin at any time. */
  onSearch(text: string): void
  children: ReactNode
}

/** A search page with a button beside its field, which does what the keyboard's search key does. */
export function SearchButtonPage({ placeholder, defaultValue = '', onSearch, children }: SearchButtonPageProps) {
  const [text, setText] = useState(defaultValue)
  return (
    <SearchPage
      field={
        <SearchInputBar
          placeholder={placeholder}
          defaultValue={defaultValue}
          autoFocus
          onTextChange={setText}
          onSend={onSearch}
        />
      }
      right={{ title: '搜索', onPress: () => void onSearch(text) }}
    >
      {children}
    </SearchPage>
  )
}

/** `listProps` for a list below a search field: a drag puts the keyboard away. */
export const resultProps = <Row,>(results: PageState<Row>) =>
  ({ ...listProps(results), keyboardDismissMode: 'on-drag' }) as const

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  margin: { width: 15 },
})
