import { StyleSheet, View, type ViewProps } from 'react-native'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'

/** A section of a page, with a gray gap between it and the content above. */
export const SectionBox = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.box, style]} />

const styles = StyleSheet.create({
  box: {
    paddingBottom: rpx(30),
    borderTopWidth: rpx(20),
    borderTopColor: common.color.backgroundColor,
    backgroundColor: '#fff',
  },
})
