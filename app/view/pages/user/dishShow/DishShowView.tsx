import { StyleSheet, View } from 'react-native'
import { FeedCell } from '@/components/content/FeedCell'
import { QuestionCell } from '@/components/content/QuestionCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import { TextButton } from '@/components/ui/TextButton'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { DishShowController } from './DishShowController'

/** `form` is the page where the user creates a new entry. */
const TABS = [
  { tabLabel: '食谱', form: '/recipe/firstEdit' },
  { tabLabel: '作品', form: '/dish/edit' },
  { tabLabel: '问答', form: '/question/edit' },
] as const

export function DishShowView({
  contentCount,
  selectedIndex,
  recipeData,
  dishData,
  questionData,
  feedActions,
  action,
}: PageProps<DishShowController>) {
  // Pulling down a list also reloads the number of entries in each tab.
  const onTop = () => action('fetch')
  return (
    <>
      <NavBar
        left={{ type: 'back' }}
        title={() => (
          <TabBar
            itemsData={TABS}
            selectedIndex={selectedIndex}
            onPress={(index) => action('fetch', index)}
            tabWidth={200}
          />
        )}
        right={() => (
          <TextButton title="发表" style={styles.publish} onPress={() => page.go(TABS[selectedIndex].form)} />
        )}
      />
      <View style={styles.counts}>
        <Text style={styles.count}>{contentCount.get('recipeNum')}个食谱</Text>
        <Text style={styles.count}>{contentCount.get('dishNum')}个作品</Text>
        <Text style={styles.count}>{contentCount.get('questionAndAnswerNum')}个问答</Text>
      </View>
      <TabPages selectedIndex={selectedIndex}>
        <ListView {...getListProps(recipeData)} onTop={onTop} cell={FeedCell} action={feedActions} />
        <ListView {...getListProps(dishData)} onTop={onTop} cell={FeedCell} action={feedActions} />
        <ListView {...getListProps(questionData)} onTop={onTop} cell={QuestionCell} cellProps={QUESTION_CELL_PROPS} />
      </TabPages>
    </>
  )
}

const styles = StyleSheet.create({
  publish: { marginRight: 15 },
  counts: { flexDirection: 'row', height: 36, gap: 12, alignItems: 'center', justifyContent: 'center' },
  count: { fontSize: 12, color: '#999' },
  question: { marginHorizontal: 13, marginBottom: rpx(20), borderRadius: 4 },
})
const QUESTION_CELL_PROPS = { style: styles.question }
