import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { getListProps, ListView } from '@/components/ui/ListView'
import { LoadingOrError } from '@/components/ui/Loading'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { WaterfallList } from '@/components/ui/WaterfallList'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { useStableCallback } from '@/core/util/useStableCallback'
import { FaqCell } from './FaqCell'
import type { FaqListController } from './FaqListController'
import { FaqTagTile, getTagTileHeight } from './FaqTagTile'

export function FaqListView({ contentId, notReadReplyNums, ...questions }: PageProps<FaqListController>) {
  const openQuestionForm = () => {
    page.go(withQuery('/universityFaqEdit', { contentId }))
    analyseModule.trackEventWithMap('pl_faqlist_edit', { contentId })
  }
  return (
    <View style={styles.page}>
      <NavBar
        title="常见答疑"
        left={{ type: 'back' }}
        right={{
          source: pictures.tutorIcon,
          title: '我的提问',
          badge: notReadReplyNums,
          onPress: () => page.go('/universityFaqClientList'),
        }}
      />
      <View style={styles.search}>
        <SearchBar
          placeholder="请输入问题关键字，如：开裂"
          onPress={() => page.go(withQuery('/lesson/faq/search', { contentId }))}
        />
      </View>
      <QuestionList {...questions} />
      <BottomButton title="给导师留言" style={styles.ask} onPress={openQuestionForm} />
    </View>
  )
}

type QuestionListProps = Pick<PageProps<FaqListController>, 'tagData' | 'data' | 'action'>

function QuestionList({ tagData, data, action }: QuestionListProps) {
  const like = useStableCallback((key: RowKey) => action('like', key))
  const tags = tagData.get('data')
  if (!tags.isEmpty()) {
    return (
      <WaterfallList
        data={tags.toArray()}
        width={rpx(730)}
        heightForItem={(tag) => getTagTileHeight(tag.get('name'))}
        renderItem={({ item }) => <FaqTagTile title={item.get('name')} link={item.get('link')} />}
        onEndReached={tagData.get('fetchNext')}
        style={styles.tags}
      />
    )
  }
  if (!data) return <LoadingOrError hasFailed={tagData.get('hasFailed')} onRetry={() => action('fetch')} />
  return (
    <ListView
      {...getListProps(data)}
      cell={FaqCell}
      action={like}
      initialNumToRender={10}
      onTop={() => action('fetch')}
      style={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F7F7F8' },
  search: { paddingHorizontal: 15, paddingBottom: 10, backgroundColor: '#fff' },
  tags: { marginLeft: rpx(10) },
  list: { backgroundColor: '#fff' },
  ask: { backgroundColor: colors.accent },
})
