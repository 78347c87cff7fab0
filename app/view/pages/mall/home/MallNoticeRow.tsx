import { StyleSheet, TouchableOpacity } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { PointShopCategoryItem } from './mallTypes'

interface MallNoticeRowProps {
  data: Immutable<PointShopCategoryItem>
  isFirst: boolean
}

export const MallNoticeRow = ({ data, isFirst }: MallNoticeRowProps) => (
  <TouchableOpacity style={[styles.row, isFirst && styles.first]} onPress={() => page.go(data.get('link'))}>
    <Text style={styles.label}>商城公告</Text>
    <Text numberOfLines={1} style={styles.text}>
      {data.get('coverTitle') || data.get('title')}
    </Text>
  </TouchableOpacity>
)

const borderWidth = 1 / common.pixelRatio

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: rpx(690),
    height: rpx(80),
    marginLeft: rpx(30),
    borderBottomWidth: borderWidth,
    borderColor: colors.grayB,
  },
  first: { marginTop: rpx(30), borderTopWidth: borderWidth },
  label: { fontSize: rpx(28), fontWeight: 'bold', color: colors.accent },
  text: { flex: 1, marginLeft: rpx(20), fontSize: rpx(28), color: colors.black31 },
})
