import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface TitledCardProps {
  title?: string
  /** Reward for an invitation in Mulbo, the app's reward points. Only shown if there is a `title`. */
  reward?: number
  children: ReactNode
}

export const TitledCard = ({ title, reward, children }: TitledCardProps) => (
  <View style={styles.card}>
    {title && (
      <View style={styles.heading}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>
          奖励<Text style={styles.reward}>{reward}Mulbo</Text>
        </Text>
      </View>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  card: { marginTop: 15, marginHorizontal: 15, paddingVertical: 15, borderRadius: 6, ...common.shadowStyle },
  heading: { flexDirection: 'row', gap: 10, alignItems: 'center', marginHorizontal: 15 },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold', color: colors.black31 },
  text: { fontSize: 14, color: colors.blackA },
  reward: { fontWeight: 'bold', color: colors.orangeB },
})
