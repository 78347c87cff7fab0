import { Children, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

interface TabPagesProps {
  selectedIndex: number
  /** One page per tab, in the order of the tabs. */
  children: ReactNode
}

/**
 * Shows the page of the selected tab. A page is mounted when its tab is first selected, and then stays mounted, so that
 * it keeps its state and scroll position.
 */
export function TabPages({ selectedIndex, children }: TabPagesProps) {
  const [mountedIndexes] = useState(() => new Set<number>())
  mountedIndexes.add(selectedIndex)
  return Children.map(
    children,
    (page, index) =>
      mountedIndexes.has(index) && <View style={index === selectedIndex ? styles.shown : styles.hidden}>{page}</View>,
  )
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } })
