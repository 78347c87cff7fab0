import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { usePurchaseState } from '@/core/purchase/purchase'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { NewbieUnlockController } from './NewbieUnlockController'
import { GUIDE_PURCHASE_ITEM_ID } from './newbieUnlockModel'

const videoTopics = [
  '蛋挞视频专题',
  '曲奇饼干视频专题',
  '戚风视频专题',
  '披萨视频专题',
  '芝士蛋糕视频专题',
  '吐司面包视频专题',
]

export function NewbieUnlockView({ data: prices, action }: PageProps<NewbieUnlockController>) {
  return (
    <View style={styles.page}>
      <NavBar title="解锁后可获得" left={{ type: 'back' }} />
      <ScrollView contentContainerStyle={styles.content}>
        {videoTopics.map((topic) => (
          <Benefit key={topic} icon={pictures.topicLessonsIcon} title={topic} price="￥ 9.9" />
        ))}
        <Benefit icon={pictures.encyclopediaIcon} title="烘焙百科" note="（技巧百科+工具材料）" price="￥ 20.5" />
        <View style={styles.prices}>
          <PriceLine title="小计：" price={`￥ ${prices.get('actualPrice')}`} />
          {prices.get('hadBuyTotalNums') > 0 && (
            <PriceLine
              title={`已购课程 x ${prices.get('hadBuyTotalNums')}`}
              price={`-￥ ${prices.get('hadBuyTotalPrice')}`}
            />
          )}
          <PriceLine title="新人红包特惠" price="-￥ 30" />
          <Text style={styles.total}>
            合计：<Text style={styles.amount}>{`￥  ${prices.get('totalPrice')}`}</Text>
          </Text>
        </View>
        <Text style={styles.terms}>{'-解锁后内容无限次数回看\n-以上板块不定期新增内容'}</Text>
      </ScrollView>
      <PayButton price={prices.get('totalPrice')} onPress={() => action('unlock')} />
    </View>
  )
}

interface BenefitProps {
  icon: number
  title: string
  note?: string
  price: string
}

const Benefit = ({ icon, title, note, price }: BenefitProps) => (
  <View style={styles.row}>
    <SignedImage source={icon} tintColor={colors.orangeB} style={styles.icon} />
    <Text style={styles.title}>
      {title}
      <Text style={styles.note}>{note}</Text>
    </Text>
    <Text style={styles.price}>{price}</Text>
  </View>
)

const PriceLine = ({ title, price }: { title: string; price: string }) => (
  <View style={styles.line}>
    <Text style={styles.price}>{title}</Text>
    <Text style={styles.price}>{price}</Text>
  </View>
)

/** Busy while a payment for the guide is in progress, even if another screen has started the payment. */
function PayButton({ price, onPress }: { price: number; onPress(): void }) {
  const { isBuying } = usePurchaseState(GUIDE_PURCHASE_ITEM_ID)
  return (
    <BottomButton
      title={`微信支付 ¥ ${price}`}
      note="（已优惠￥30）"
      isBusy={isBuying}
      onPress={onPress}
      style={styles.pay}
      textStyle={styles.payTitle}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { paddingHorizontal: rpx(30), paddingBottom: rpx(40) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rpx(20), paddingVertical: rpx(18) },
  icon: { width: rpx(54), height: rpx(54) },
  title: { flex: 1, fontSize: rpx(30), fontWeight: 'bold', color: colors.black31 },
  note: { fontSize: rpx(24), fontWeight: 'normal', color: '#999' },
  price: { fontSize: rpx(28), color: colors.black31 },
  prices: {
    gap: rpx(20),
    marginTop: rpx(20),
    padding: rpx(30),
    borderRadius: rpx(12),
    backgroundColor: common.color.backgroundColor,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  total: {
    paddingTop: rpx(20),
    borderTopWidth: 1 / common.pixelRatio,
    borderTopColor: common.color.lightgrayBorderColor,
    fontSize: rpx(30),
    textAlign: 'right',
    color: colors.black31,
  },
  amount: { fontWeight: 'bold', color: colors.orangeB },
  terms: { marginTop: rpx(24), fontSize: rpx(24), lineHeight: rpx(40), color: '#999' },
  pay: { backgroundColor: '#09BB07' },
  payTitle: { fontWeight: 'bold' },
})
