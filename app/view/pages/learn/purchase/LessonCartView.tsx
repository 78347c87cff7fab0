import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { ownsCourse } from '@/view/shared/ownership'
import { CourseServiceStrip } from '../CourseServiceStrip'
import { isFreeForUser } from '../courseOffer'
import type { LessonCartController } from './LessonCartController'
import { OrderSummary } from './OrderSummary'
import { PayButton } from './PayButton'
import { PayMenu } from './PayMenu'

export function LessonCartView(props: PageProps<LessonCartController>) {
  const { data: course, payType, action } = props
  const isForSale = !isFreeForUser(course) && !ownsCourse(course)
  return (
    <View style={styles.page}>
      <NavBar left={{ type: 'back' }} />
      <ScrollView>
        <OrderSummary course={course} paysByCoins={isForSale && payType === 'pqo'} />
        {isForSale && (
          <>
            <Text style={styles.title}>学堂服务</Text>
            <CourseServiceStrip />
            <Text style={styles.title}>支付方式</Text>
            <PayMenu payType={payType} onChoose={(type) => action('setPayType', type)} />
          </>
        )}
      </ScrollView>
      <PayButton {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  title: {
    marginTop: rpx(20),
    paddingTop: rpx(30),
    paddingHorizontal: rpx(30),
    borderTopWidth: rpx(20),
    borderTopColor: common.color.backgroundColor,
    fontSize: rpx(30),
    fontWeight: 'bold',
  },
})
