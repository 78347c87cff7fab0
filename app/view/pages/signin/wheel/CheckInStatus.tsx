import { StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { SignData } from '@/view/shared/signinTypes'
import { AccentText } from '../AccentText'
import { PillButton } from '../PillButton'

interface CheckInStatusProps {
  signData: Immutable<SignData>
  /** Whether a payment that makes up for a missed check-in is in progress. */
  isPaying: boolean
  onCheckIn(): unknown
  onPayMissedDay(): unknown
}

/**
 * Shows on how many days in a row the user has checked in, with a button to check in today or to make up for a missed
 * day.
 */
export function CheckInStatus({ signData, isPaying, onCheckIn, onPayMissedDay }: CheckInStatusProps) {
  const missNum = signData.get('missNum') ?? 0
  const getButtonProps = (): Parameters<typeof PillButton>[0] => {
    if (!signData.get('todaySign')) return { title: '签到', onPress: onCheckIn }
    if (missNum) return { title: `补签${missNum}天`, onPress: onPayMissedDay, look: 'blue' }
    return { title: '已签到', look: 'pale' }
  }
  return (
    <View style={styles.row}>
      <RoundImage image={signData.get('clientImage')} width={rpx(120)} />
      <View style={styles.words}>
        <Text style={styles.days}>
          你已连续签到<AccentText>{signData.get('continueNum')}</AccentText>天
        </Text>
        <Text style={styles.rate}>超过了{signData.get('continueRate')}Tovli</Text>
      </View>
      <PillButton {...getButtonProps()} isBusy={isPaying} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: rpx(30) },
  words: { flex: 1, marginHorizontal: rpx(20) },
  days: { fontSize: rpx(30), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
  rate: { marginTop: rpx(6), fontSize: rpx(24), color: '#999' },
})
