import { StyleSheet } from 'react-native'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'
import { CheckInDialogLayout, dialogTextStyle } from './CheckInDialogLayout'

export const SignSuccessDialog = ({ _viewNode }: OverlayProps) => (
  <CheckInDialogLayout
    _viewNode={_viewNode}
    picture={getCheckInPictureUrl('signed', 240)}
    buttons={[{ title: '确定' }]}
  >
    <Text style={styles.title}>签到成功</Text>
    <Text style={dialogTextStyle}>每天签到可获得一次免费抽奖机会</Text>
  </CheckInDialogLayout>
)

const styles = StyleSheet.create({
  title: { marginTop: rpx(20), fontSize: rpx(36), fontWeight: 'bold', color: colors.black31 },
})
