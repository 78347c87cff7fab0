import { StyleSheet, View } from 'react-native'
import { ArticleCell } from '@/components/content/ArticleCell'
import { CollectionCell } from '@/components/content/CollectionCell'
import { CollectTypes } from '@/components/content/CollectTypes'
import { CourseGridCell } from '@/components/content/CourseGridCell'
import { QuestionCell } from '@/components/content/QuestionCell'
import { CardGrid } from '@/components/ui/CardGrid'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import type { CollectController } from './CollectController'
import { RecipeFolderCell } from './RecipeFolderCell'

/**
 * `searchIndex` is the tab that the search page opens on. That page has no tab for courses, so it opens on the recipe
 * lists instead.
 */
const TABS = [
  { kind: CollectTypes.RECIPE, tabLabel: '食谱', searchIndex: 0 },
  { kind: CollectTypes.LESSON, tabLabel: '课程', searchIndex: 1 },
  { kind: CollectTypes.COLLECTION, tabLabel: '食单', searchIndex: 1 },
  { kind: CollectTypes.QUESTION, tabLabel: '问答', searchIndex: 2 },
  { kind: CollectTypes.ARTICLE, tabLabel: '文章', searchIndex: 3 },
]

export function CollectView({
  kind,
  isReady,
  isChoosing,
  recipeData,
  courseData,
  collectionData,
  questionData,
  articleData,
  action,
}: PageProps<CollectController>) {
  const menus = <CardGrid {...getListProps(recipeData)} cell={RecipeFolderCell} />
  if (isChoosing) {
    return (
      <>
        <NavBar title="选择你的食单" left={{ type: 'back' }} />
        {menus}
      </>
    )
  }
  const selectedIndex = TABS.findIndex((tab) => tab.kind === kind)
  const search = () => page.go(`/searchCollect?index=${TABS[selectedIndex].searchIndex}`)
  return (
    <>
      <NavBar
        left={{ type: 'back' }}
        title={() => <SearchBar placeholder="搜索收藏内容" style={styles.search} onPress={search} />}
        right={() => <View style={styles.margin} />}
      />
      {isReady && (
        <>
          <TabBar
            itemsData={TABS}
            selectedIndex={selectedIndex}
            onPress={(index) => action('changeKind', TABS[index].kind)}
          />
          <TabPages selectedIndex={selectedIndex}>
            {menus}
            <CardGrid {...getListProps(courseData)} cell={CourseGridCell} />
            <ListView {...getListProps(collectionData)} cell={CollectionCell} />
            <ListView {...getListProps(questionData)} cell={QuestionCell} cellProps={QUESTION_CELL_PROPS} />
            <ListView {...getListProps(articleData)} cell={ArticleCell} style={styles.articles} />
          </TabPages>
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  search: { flex: 1 },
  margin: { width: 15 },
  question: { marginBottom: rpx(20) },
  articles: { backgroundColor: '#fff' },
})
const QUESTION_CELL_PROPS = { style: styles.question }
