import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface AccountMenuCellProps {
  title: string
  /** Current value, shown in gray. */
  second?: string
  onPress(): void
  style?: StyleProp<ViewStyle>
}

export const AccountMenuCell = ({ title, second, onPress, style }: AccountMenuCellProps) => (
  <TouchableOpacity style={[styles.row, style]} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    {second ? (
      <Text numberOfLines={1} style={styles.second}>
        {second}
      </Text>
    ) : null}
    <SignedImage source={images.client.accessory} style={styles.arrow} />
  </TouchableOpacity>
)

export const AccountMenuSection = ({ children }: { children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.rows}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  section: { marginBottom: rpx(20), paddingHorizontal: rpx(36), backgroundColor: '#fff' },
  /** The background shows through the gaps, as lines between the rows. */
  rows: { gap: rpx(2), backgroundColor: common.color.backgroundColor },
  row: { flexDirection: 'row', alignItems: 'center', height: rpx(116), backgroundColor: '#fff' },
  title: { flexGrow: 1, flexShrink: 0, fontSize: rpx(32), color: colors.black31 },
  second: { flexShrink: 1, marginLeft: rpx(20), fontSize: rpx(28), color: common.color.lightgrayFontColor },
  arrow: { width: rpx(54), height: rpx(54), tintColor: common.color.grayTabbarColor },
})
