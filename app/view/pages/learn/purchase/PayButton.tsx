import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { usePurchaseState } from '@/core/purchase/purchase'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { ownsCourse, toCourseItemId } from '@/view/shared/ownership'
import { isFreeForUser, isSeries } from '../courseOffer'
import type { LessonCartController } from './LessonCartController'
import { payMenus } from './PayMenu'

type PayButtonProps = PageProps<LessonCartController>

export function PayButton(props: PayButtonProps) {
  const { data: course, payType, totalCoins, loading, action } = props
  const { isBuying } = usePurchaseState(toCourseItemId(course.get('educationCourseId')))
  const isMine = ownsCourse(course)
  const price = course.get('price') ?? 0
  // If the balance is unknown, let the user try to pay: the server checks the balance anyway.
  const hasTooFewCoins = !isMine && payType === 'pqo' && totalCoins !== undefined && totalCoins < price

  function chooseButton() {
    if (isMine) return { title: '去上课', onPress: () => action('leave') }
    if (loading.hasFailed) return { title: '重新加载', onPress: loading.onRetry }
    if (isFreeForUser(course)) {
      const title = isSeries(course) ? '查看课程目录' : '去上课'
      return { title, onPress: () => page.checkLogin(() => action('applyCourse')) }
    }
    if (hasTooFewCoins) {
      const rechargeLink = withQuery('/recharge', { price, contentId: course.get('educationCourseId') })
      return { title: '去充值', onPress: () => page.go(rechargeLink) }
    }
    const color = payMenus.find(({ type }) => type === payType)?.color ?? colors.golden
    return { title: '确认支付', color, onPress: () => page.checkLogin(() => action('pay')) }
  }
  const { title, color = colors.accent, onPress } = chooseButton()

  return (
    <View style={styles.foot}>
      {hasTooFewCoins && <Text style={styles.notice}>余额不足，请充值</Text>}
      <FilledButton
        title={title}
        onPress={onPress}
        isBusy={!isMine && isBuying}
        style={[styles.button, { backgroundColor: color }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { paddingTop: rpx(10), paddingBottom: rpx(20) + common.bottomSpace },
  notice: { fontSize: rpx(26), lineHeight: rpx(40), textAlign: 'center', color: colors.accent },
  button: { height: rpx(88), marginTop: rpx(10) },
})
