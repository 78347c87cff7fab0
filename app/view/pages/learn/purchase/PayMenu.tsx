import { Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { PayType } from '@/view/shared/lessonModel'

/**
 * The payment methods that users can choose. Paying with the app's coins is no longer offered, but stays selected for
 * users who chose it in an earlier version of the app.
 */
export const payMenus = [
  { type: 'wechat', title: '微信支付', icon: pictures.naviWxShareIcon, color: colors.wechat },
  { type: 'ali', title: '支付宝支付', icon: pictures.alipayIcon, color: '#1677FF' },
] as const

interface PayMenuProps {
  payType: PayType
  onChoose(payType: PayType): void
}

export const PayMenu = ({ payType, onChoose }: PayMenuProps) => (
  <View>
    {payMenus.map(({ type, title, icon, color }) => {
      const isChosen = type === payType
      return (
        <Pressable
          key={type}
          accessibilityRole="radio"
          aria-checked={isChosen}
          style={styles.row}
          onPress={() => onChoose(type)}
        >
          <SignedImage source={icon} style={[styles.icon, { tintColor: color }]} />
          <Text style={styles.title}>{title}</Text>
          {isChosen ? (
            <SignedImage source={pictures.paidIcon} style={[styles.check, { tintColor: color }]} />
          ) : (
            <View style={[styles.check, styles.circle]} />
          )}
        </Pressable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: rpx(100), paddingHorizontal: rpx(30) },
  icon: { width: rpx(50), height: rpx(50) },
  title: { flex: 1, marginLeft: rpx(20), fontSize: rpx(30), color: colors.black31 },
  check: { width: rpx(44), height: rpx(44) },
  /** As large as the disc in the check icon, which has some space around it. */
  circle: {
    width: rpx(37),
    height: rpx(37),
    margin: rpx(3.5),
    borderWidth: rpx(2),
    borderColor: '#D8D8D8',
    borderRadius: rpx(18.5),
  },
})
