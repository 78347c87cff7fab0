import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PageState } from '@/core/list/PageHelper'
import { getListProps } from './ListView'
import { NavBar, type NavBarProps } from './NavBar'
import { SearchInputBar, type SearchInputBarProps } from './SearchInputBar'

interface SearchPageProps extends Pick<NavBarProps, 'right'> {
  /** The search field, rendered in the navigation bar instead of a title. */
  field: ReactNode
  children: ReactNode
}

export const SearchPage = ({ field, right = () => <View style={styles.margin} />, children }: SearchPageProps) => (
  <View style={styles.page}>
    <NavBar left={{ type: 'back' }} title={() => field} right={right} />
    {children}
  </View>
)

interface SearchPageWithButtonProps extends Pick<SearchInputBarProps, 'placeholder' | 'defaultValue'> {
  /** The search button stays enabled during a search, so that the user can already start the next search. */
  onSearch(text: string): void
  children: ReactNode
}

export function SearchPageWithButton({
  placeholder,
  defaultValue = '',
  onSearch,
  children,
}: SearchPageWithButtonProps) {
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

/** Like `getListProps`, but scrolling closes the keyboard. */
export const getSearchListProps = <Row,>(results: PageState<Row>) =>
  ({ ...getListProps(results), keyboardDismissMode: 'on-drag' }) as const

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  margin: { width: 15 },
})
