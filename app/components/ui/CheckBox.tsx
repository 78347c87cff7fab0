/*
 * Draws a small square from the `isChecked` prop alone, keeping no state: green with a white tick
 * when checked, otherwise just a gray outline.
 */
import { StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'

/** Shows whether a row is selected. It doesn't handle taps: make the whole row pressable instead. */
export const CheckBox = ({ isChecked }: { isChecked: boolean }) => (
  <View style={[styles.box, isChecked && styles.checked]}>
    {isChecked && <SignedImage source={pictures.selectIcon} style={styles.tick} tintColor="#fff" />}
  </View>
)

/**
 * The border is present in both states, so checking doesn't shift the layout. It leaves 40 - 2 * 2
 * = 36 rpx inside for the 32 rpx tick.
 */
const styles = StyleSheet.create({
  box: {
    width: rpx(40),
    height: rpx(40),
    borderRadius: rpx(8),
    borderWidth: rpx(2),
    borderColor: '#D8D8D8',
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { borderColor: colors.greenA, backgroundColor: colors.greenA },
  tick: { width: rpx(32), height: rpx(32) },
})
