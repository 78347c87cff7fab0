import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface PaySuccessDialogProps extends OverlayProps {
  /** Title of the purchased course. Users need it if they're on another page when the payment is confirmed. */
  title: string
  onHide(): void
}

function PaySuccessDialog({ title, onHide, _viewNode }: PaySuccessDialogProps) {
  const close = () => {
    page.hideView(_viewNode)
    onHide()
  }
  return (
    <View style={styles.layer}>
      <View style={styles.card}>
        <Image source={pictures.paidIcon} style={styles.icon} tintColor={colors.greenA} />
        <Text style={styles.title}>购买成功</Text>
        <Text style={styles.course}>{title}</Text>
        <Text style={styles.detail}>进入课程可进行观看视频</Text>
        <FilledButton title="我知道了" style={styles.button} onPress={close} />
      </View>
    </View>
  )
}

/** `onHide` is called when the user taps the button in the dialog, but not when they close it with the back button. */
export const showPaySuccess = (title: string, onHide: () => void) =>
  page.showView(<PaySuccessDialog title={title} onHide={onHide} />)

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  card: {
    width: rpx(560),
    paddingVertical: rpx(50),
    borderRadius: rpx(16),
    alignItems: 'center',
    backgroundColor: '#fff',
  },
  icon: { width: rpx(120), height: rpx(120) },
  title: { marginTop: rpx(24), fontSize: rpx(36), fontWeight: 'bold', color: colors.black31 },
  course: {
    marginTop: rpx(16),
    paddingHorizontal: rpx(50),
    fontSize: rpx(30),
    textAlign: 'center',
    color: colors.black31,
  },
  detail: { marginTop: rpx(16), fontSize: rpx(28), color: '#999' },
  button: { alignSelf: 'stretch', marginTop: rpx(40), marginHorizontal: rpx(50), backgroundColor: colors.accent },
})
