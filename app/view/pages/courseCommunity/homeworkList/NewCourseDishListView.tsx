import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { CourseDishItem } from '@/components/content/CourseDishItem'
import type { Homework } from '@/components/content/homework'
import { getListProps, type ListCellProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { NewCourseDishListController } from './NewCourseDishListController'

export function NewCourseDishListView({ newDishs, action }: PageProps<NewCourseDishListController>) {
  const like = useStableCallback((key: RowKey) => action('like', key))
  return (
    <>
      <NavBar left={{ type: 'back' }} right={() => <RankButton />} />
      <ListView {...getListProps(newDishs)} cell={HomeworkCell} action={like} renderSeparator={Separator} />
    </>
  )
}

const HomeworkCell = ({ data, action }: ListCellProps<Homework, (key: RowKey) => void>) => (
  <CourseDishItem data={data} like={action} />
)

const Separator = () => <View style={styles.gap} />

const RankButton = () => (
  <TouchableOpacity style={styles.rank} onPress={() => page.go('/rank?type=dish')}>
    <SignedImage source={pictures.signRankIcon} tintColor={colors.orangeB} style={styles.icon} />
    <Text style={styles.title}>排行榜</Text>
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  gap: { height: rpx(16), backgroundColor: common.color.backgroundColor },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingRight: 15 },
  icon: { width: rpx(54), height: rpx(54) },
  title: { color: colors.orangeB },
})
