import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { rpx } from '@/core/style/rpx'

interface DialogButtonProps {
  title: string
  /** Called after the dialog has closed. */
  onPress?: () => void
}

interface CheckInDialogLayoutProps extends OverlayProps {
  /** URL of a picture at the top of the dialog. It overlaps the top edge. */
  picture?: string
  /** The first button is filled, the others are outlined. */
  buttons: DialogButtonProps[]
  children: ReactNode
}

/** Layout for the dialogs of the daily check-in. Any tap closes them, even outside the buttons. */
export function CheckInDialogLayout({ picture, buttons, children, _viewNode }: CheckInDialogLayoutProps) {
  const close = (then?: () => void) => {
    page.hideView(_viewNode)
    then?.()
  }
  return (
    <Pressable style={styles.layer} onPress={() => close()}>
      <View style={styles.card}>
        {picture && <ScaleImage image={picture} width={rpx(240)} style={styles.picture} />}
        {children}
        {buttons.map(({ title, onPress }, index) => (
          <FilledButton
            key={title}
            title={title}
            onPress={() => close(onPress)}
            style={[styles.button, index > 0 && styles.outlined]}
            textStyle={index > 0 && styles.outlinedTitle}
          />
        ))}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  card: {
    width: rpx(520),
    padding: rpx(40),
    borderRadius: rpx(40),
    alignItems: 'center',
    backgroundColor: '#fff',
  },
  picture: { marginTop: rpx(-140), backgroundColor: 'transparent' },
  button: { alignSelf: 'stretch', height: rpx(76), marginTop: rpx(20), borderRadius: rpx(38) },
  outlined: { borderWidth: 1, borderColor: colors.orangeA, backgroundColor: '#fff' },
  outlinedTitle: { color: colors.orangeA },
})

export const dialogTextStyle = {
  marginTop: rpx(20),
  fontSize: rpx(28),
  lineHeight: rpx(44),
  textAlign: 'center',
  color: colors.black31,
} as const
