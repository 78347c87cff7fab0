import { StyleSheet, View } from 'react-native'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format, parseServerTime } from '@/core/util/dates'
import type { Recipe } from '../recipe'

export function TipBlock({ recipe }: { recipe: Recipe }) {
  const createTime = recipe.get('createTime')
  return (
    <View style={styles.block}>
      {recipe.get('tip') ? (
        <>
          <SectionTitle title="小贴士" />
          <Text style={styles.tip}>{recipe.get('tip')}</Text>
        </>
      ) : null}
      {createTime ? <Text style={styles.date}>于{formatDate(createTime)}发布</Text> : null}
    </View>
  )
}

const formatDate = (time: string) => format(parseServerTime(time), 'yyyy年MM月dd日')

const styles = StyleSheet.create({
  block: { paddingBottom: rpx(30), backgroundColor: '#fff' },
  tip: {
    marginTop: rpx(20),
    marginHorizontal: rpx(30),
    fontSize: rpx(30),
    lineHeight: rpx(50),
    color: colors.black31,
  },
  date: {
    marginTop: rpx(30),
    marginHorizontal: rpx(30),
    textAlign: 'right',
    fontSize: rpx(24),
    lineHeight: rpx(34),
    color: '#999',
  },
})
