import { Pressable, StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { type ListCellProps, ListView } from '@/components/ui/ListView'
import { getSearchListProps, SearchPageWithButton } from '@/components/ui/SearchPage'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ClientCourseSearchController } from './ClientCourseSearchController'
import type { CourseResult } from './liveClientCourseModel'

const renderNoResults = () => <EmptyList text="暂无搜索结果" />

export const ClientCourseSearchView = ({ searchData, action }: PageProps<ClientCourseSearchController>) => (
  <SearchPageWithButton placeholder="搜索已报名课程" onSearch={(text) => action('search', text)}>
    {searchData ? (
      <ListView {...getSearchListProps(searchData)} cell={ClientCourseSearchCell} renderEmpty={renderNoResults} />
    ) : (
      renderNoResults()
    )}
  </SearchPageWithButton>
)

const ClientCourseSearchCell = ({ data }: ListCellProps<CourseResult>) => (
  <Pressable style={styles.row} onPress={() => data.get('link') && page.go(data.get('link'))}>
    <ScaleImage image={data.get('image')} width={rpx(260)} scale={0.7692} style={styles.cover} />
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.title}>
        {data.get('title')}
      </Text>
      {data.get('clientName') ? <Text style={styles.teacher}>讲师：{data.get('clientName')}</Text> : null}
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: rpx(24), paddingVertical: rpx(24), paddingHorizontal: rpx(36) },
  cover: { borderRadius: rpx(4) },
  words: { flex: 1, gap: rpx(16) },
  title: { fontSize: rpx(34), lineHeight: rpx(48), fontWeight: 'bold' },
  teacher: { fontSize: rpx(26), color: '#999' },
})
