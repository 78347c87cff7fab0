import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Course } from '@/view/shared/lessonModel'
import { fullPrice } from '../courseOffer'

interface CartHeaderProps {
  course: Course
  /** Nothing else on the page says so. */
  paysByCoins: boolean
}

/** What is bought, and for how much. */
export function CartHeader({ course, paysByCoins }: CartHeaderProps) {
  const owned = course.get('hasCourse')
  const price = course.get('price') ?? 0
  return (
    <View>
      <View style={styles.course}>
        <ScaleImage image={course.get('image')} width={rpx(240)} scale={0.67} style={styles.cover} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.title}>
            {course.get('title')}
          </Text>
          <Text numberOfLines={1} style={styles.teacher}>
            讲师：{course.get('clientName')}
          </Text>
        </View>
      </View>
      <Amount title="小计：" amount={`￥ ${fullPrice(course)}`} />
      {owned && !owned.isEmpty() && (
        <>
          <Text style={styles.heading}>已购买课程：</Text>
          {owned.map((one, index) => (
            <Amount key={index} title={one.get('title')} amount={`-￥ ${one.get('price')}`} isDeduction />
          ))}
        </>
      )}
      <View style={styles.line} />
      <Amount title="合计：" amount={paysByCoins ? `${price} Vondi` : `￥ ${price}`} isTotal />
    </View>
  )
}

interface AmountProps {
  title: string
  amount: string
  isDeduction?: boolean
  isTotal?: boolean
}

const Amount = ({ title, amount, isDeduction, isTotal }: AmountProps) => (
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
  course: { flexDirection: 'row', padding: rpx(30) },
  cover: { borderRadius: rpx(8) },
  words: { flex: 1, marginLeft: rpx(24), justifyContent: 'space-between' },
  title: { fontSize: rpx(32), lineHeight: rpx(46), fontWeight: 'bold', color: colors.black31 },
  teacher: { fontSize: rpx(26), color: '#999' },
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
