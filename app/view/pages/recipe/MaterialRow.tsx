import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface MaterialRowProps {
  name: string
  /** Amount of the ingredient with its unit, e.g. "10g". */
  weight: string
  style?: StyleProp<ViewStyle>
}

export const MaterialRow = memo(function MaterialRow({ name, weight, style }: MaterialRowProps) {
  return (
    <View style={[styles.row, style]}>
      <Text style={styles.text}>{name}</Text>
      <Text style={[styles.text, styles.weight]}>{weight}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: rpx(90),
    marginHorizontal: rpx(30),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
  },
  text: { flex: 1, paddingVertical: rpx(20), fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
  weight: { textAlign: 'center' },
})
