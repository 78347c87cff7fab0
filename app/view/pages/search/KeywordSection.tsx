import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface KeywordSectionProps {
  title: string
  /** Shown to the right of the title, e.g. a button that clears the recent searches. */
  button?: ReactNode
  children: ReactNode
}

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
