import type { ReactNode } from 'react'
import { StyleSheet, Switch, TouchableOpacity, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface SettingRowProps {
  title: string
  onPress?(): void
  /** Rendered at the end of the row, e.g. a switch. */
  children: ReactNode
}

export function SettingRow({ title, onPress, children }: SettingRowProps) {
  const Row = onPress ? TouchableOpacity : View
  return (
    <Row style={styles.row} onPress={onPress}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </Row>
  )
}

interface SwitchRowProps {
  title: string
  value: boolean
  onValueChange(value: boolean): void
}

export const SwitchRow = ({ title, value, onValueChange }: SwitchRowProps) => (
  <SettingRow title={title}>
    <Switch
      accessibilityLabel={title}
      value={value}
      trackColor={{ true: colors.orangeB, false: colors.grayB }}
      thumbColor="#fff"
      // React Native for Web has a separate prop for the thumb color of a switch that is on.
      {...{ activeThumbColor: '#fff' }}
      onValueChange={onValueChange}
    />
  </SettingRow>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(110),
    paddingHorizontal: rpx(30),
    backgroundColor: '#fff',
  },
  title: { flex: 1, fontSize: rpx(30), color: colors.black31 },
})
