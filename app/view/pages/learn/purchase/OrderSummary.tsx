import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Course } from '@/view/shared/lessonModel'
import { CourseSummary } from '../CourseSummary'
import { getPriceBeforeDeductions } from '../courseOffer'

interface OrderSummaryProps {
  course: Course
  /** Whether the user pays with coins. If so, the total is in coins. */
  paysByCoins: boolean
}

export function OrderSummary({ course, paysByCoins }: OrderSummaryProps) {
  const owned = course.get('hasCourse')
  const price = course.get('price') ?? 0
  return (
    <View>
      <CourseSummary course={course} />
      <PriceLine title="小计：" amount={`￥ ${getPriceBeforeDeductions(course)}`} />
      {owned && !owned.isEmpty() && (
        <>
          <Text style={styles.heading}>已购买课程：</Text>
          {owned.map((one, index) => (
            <PriceLine key={index} title={one.get('title')} amount={`-￥ ${one.get('price')}`} isDeduction />
          ))}
        </>
      )}
      <View style={styles.line} />
      <PriceLine title="合计：" amount={paysByCoins ? `${price} Vondi` : `￥ ${price}`} isTotal />
    </View>
  )
}

interface PriceLineProps {
  title: string
  amount: string
  isDeduction?: boolean
  isTotal?: boolean
}

const PriceLine = ({ title, amount, isDeduction, isTotal }: PriceLineProps) => (
  <View style={styles.row}>
    <Text numberOfLines={1} style={[styles.name, isDeduction && styles.pale]}>
      {title}
    </Text>
    <Text numberOfLines={1} style={[styles.amount, isDeduction && styles.pale, isTotal && styles.total]}>
      {amount}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: rpx(10), paddingHorizontal: rpx(30) },
  heading: { paddingVertical: rpx(10), paddingHorizontal: rpx(30), fontSize: rpx(28), color: colors.black31 },
  name: { flexShrink: 1, marginRight: rpx(30), fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  amount: { flexShrink: 0, fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  pale: { color: '#999' },
  line: {
    height: 1 / common.pixelRatio,
    marginVertical: rpx(10),
    marginHorizontal: rpx(30),
    backgroundColor: colors.grayB,
  },
  total: { fontSize: rpx(36), fontWeight: 'bold', color: colors.accent },
})
