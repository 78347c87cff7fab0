import { StyleSheet } from 'react-native'
import { QuestionCell } from '@/components/content/QuestionCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SearchBar } from '@/components/ui/SearchBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { QuestionAndAnswerController } from './QuestionAndAnswerController'

const TABS = [{ tabLabel: '待解决' }, { tabLabel: '最新问题' }, { tabLabel: '最热问题' }]

export function QuestionAndAnswerView({ selectedIndex, questionData, action }: PageProps<QuestionAndAnswerController>) {
  const [unanswered] = questionData
  return (
    <>
      <NavBar
        left={{ type: 'back' }}
        title={() => (
          <SearchBar placeholder="搜索问题" style={styles.search} onPress={() => page.go('/search?type=question')} />
        )}
        right={{ title: '提问', onPress: () => page.go('/question/edit') }}
      />
      <TabBar
        itemsData={TABS}
        selectedIndex={selectedIndex}
        onPress={(index) => action('fetchQuestion', index)}
        tabWidth={rpx(600)}
        lineWidth={rpx(100)}
        style={styles.tabs}
        contentContainerStyle={styles.tabRow}
      />
      {unanswered.get('data').isEmpty() && !unanswered.get('hasMore') && (
        <Text style={styles.note}>Tovli们都很给力，问题都回答完毕了</Text>
      )}
      <TabPages selectedIndex={selectedIndex}>
        {questionData.map((questions, index) => (
          <ListView
            key={TABS[index].tabLabel}
            {...getListProps(questions)}
            cell={QuestionCell}
            cellProps={CELL_PROPS}
          />
        ))}
      </TabPages>
    </>
  )
}

const styles = StyleSheet.create({
  search: { flex: 1 },
  tabs: { backgroundColor: '#fff', borderBottomWidth: 1 / common.pixelRatio, borderBottomColor: '#d8d8d8' },
  tabRow: { width: rpx(600), backgroundColor: 'transparent' },
  note: { marginVertical: rpx(30), fontSize: rpx(26), textAlign: 'center', color: '#999' },
  cell: { marginBottom: 10 },
})
const CELL_PROPS = { style: styles.cell }
