import { Children, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

interface TabPagesProps {
  selectedIndex: number
  /** One for each tab. */
  children: ReactNode
}

/** The page of the selected tab. One that was selected before is still as it was left, its list at the same place. */
export function TabPages({ selectedIndex, children }: TabPagesProps) {
  const [opened] = useState(() => new Set<number>())
  opened.add(selectedIndex)
  return Children.map(
    children,
    (page, index) =>
      opened.has(index) && <View style={index === selectedIndex ? styles.shown : styles.hidden}>{page}</View>,
  )
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } })
