import { StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { SignData } from '@/view/shared/signinTypes'
import { Accent } from '../Accent'
import { PillButton } from '../PillButton'

interface SignStatusProps {
  signData: Immutable<SignData>
  /** A day is being signed. */
  isSigning: boolean
  onSign(): unknown
  onPatch(): unknown
}

/** For how long the user has signed in, and the button that signs today or a missed day. */
export function SignStatus({ signData, isSigning, onSign, onPatch }: SignStatusProps) {
  const missNum = signData.get('missNum') ?? 0
  const chooseButton = (): Parameters<typeof PillButton>[0] => {
    if (!signData.get('todaySign')) return { title: '签到', onPress: onSign }
    if (missNum) return { title: `补签${missNum}天`, onPress: onPatch, look: 'blue' }
    return { title: '已签到', look: 'pale' }
  }
  return (
    <View style={styles.row}>
      <RoundImage image={signData.get('clientImage')} width={rpx(120)} />
      <View style={styles.words}>
        <Text style={styles.days}>
          你已连续签到<Accent>{signData.get('continueNum')}</Accent>天
        </Text>
        <Text style={styles.rate}>超过了{signData.get('continueRate')}Tovli</Text>
      </View>
      <PillButton {...chooseButton()} isBusy={isSigning} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: rpx(30) },
  words: { flex: 1, marginHorizontal: rpx(20) },
  days: { fontSize: rpx(30), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
  rate: { marginTop: rpx(6), fontSize: rpx(24), color: '#999' },
})
