import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'

/** Blue offers something else than usual, pale has nothing more to offer. */
export type PillLook = 'blue' | 'pale'

interface PillButtonProps {
  title: string
  /** Until its promise settles the button takes no taps. */
  onPress?: () => unknown
  isBusy?: boolean
  look?: PillLook
}

/** The small button at the end of a row. */
export const PillButton = ({ look, ...button }: PillButtonProps) => (
  <FilledButton
    {...button}
    style={[styles.button, look && styles[look]]}
    textStyle={[styles.title, look === 'pale' && styles.paleTitle]}
  />
)

const styles = StyleSheet.create({
  button: { width: rpx(150), height: rpx(62), marginTop: 0, marginHorizontal: 0, borderRadius: rpx(31) },
  blue: { backgroundColor: common.color.blueColor },
  pale: { backgroundColor: colors.grayB },
  title: { fontSize: rpx(28) },
  paleTitle: { color: '#999' },
})
