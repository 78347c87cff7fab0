import { StyleSheet } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'

/**
 * Color of the button: `blue` for special actions such as claiming a reward, `pale` if there is nothing left to do.
 * Without a `look`, the button is orange.
 */
export type PillButtonVariant = 'blue' | 'pale'

interface PillButtonProps {
  title: string
  /** If this returns a promise, the button ignores taps until the promise settles. */
  onPress?: () => unknown
  isBusy?: boolean
  look?: PillButtonVariant
}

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
