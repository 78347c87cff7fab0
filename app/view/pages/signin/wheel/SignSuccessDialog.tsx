import { StyleSheet } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { signPicture } from '../signPicture'
import { cardText, SignCard } from './SignCard'

export const SignSuccessDialog = ({ _viewNode }: OverlayProps) => (
  <SignCard _viewNode={_viewNode} picture={signPicture('signed', 240)} buttons={[{ title: '确定' }]}>
    <Text style={styles.title}>签到成功</Text>
    <Text style={cardText}>每天签到可获得一次免费抽奖机会</Text>
  </SignCard>
)

const styles = StyleSheet.create({
  title: { marginTop: rpx(20), fontSize: rpx(36), fontWeight: 'bold', color: colors.black31 },
})
