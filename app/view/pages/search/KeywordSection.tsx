import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface KeywordSectionProps {
  title: string
  /** Stands at the end of the title's line. */
  button?: ReactNode
  children: ReactNode
}

/** Keywords below their title. */
export const KeywordSection = ({ title, button, children }: KeywordSectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {button}
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  section: { gap: rpx(24), padding: rpx(30), paddingBottom: rpx(10) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: rpx(28), color: '#999' },
})
