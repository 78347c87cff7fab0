import type { ReactNode } from 'react'
import { StyleSheet, type TextInputProps, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { TextInput } from '@/core/style/TextInput'

interface InputRowProps extends TextInputProps {
  before?: ReactNode
  after?: ReactNode
}

export const InputRow = ({ before, after, ...input }: InputRowProps) => (
  <View style={styles.row}>
    {before}
    <TextInput style={styles.input} placeholderTextColor={common.color.placeholderTextColor} {...input} />
    {after}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rpx(113),
    borderBottomWidth: rpx(2),
    borderBottomColor: colors.grayA,
  },
  input: { flex: 1, height: '100%', padding: 0, fontSize: rpx(32), color: colors.black31 },
})
