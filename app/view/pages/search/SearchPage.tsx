import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar, type NavBarProps } from '@/components/ui/NavBar'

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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  margin: { width: 15 },
})
