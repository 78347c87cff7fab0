import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishCard } from '@/components/content/CourseDishCard'
import type { Homework } from '@/components/content/homework'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps, type ListCellProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabBar } from '@/components/ui/TabBar'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { colors } from '@/core/style/colors'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { DishRankController } from './DishRankController'

const NEWEST_TAB_INDEX = 1
const tabs = [{ tabLabel: '学霸榜' }, { tabLabel: '最新' }]

export function DishRankView(props: PageProps<DishRankController>) {
  const { goodDishs, newDishs, title, contentId, submitHidden, startsOnNewestTab, action } = props
  const [selectedIndex, setSelectedIndex] = useState(startsOnNewestTab ? NEWEST_TAB_INDEX : 0)
  const like = useStableCallback((key: RowKey) => void action('like', key))
  const selectTab = useStableCallback((index: number) => {
    setSelectedIndex(index)
    action('fetch', index === NEWEST_TAB_INDEX ? 'new' : 'good')
  })

  // When the user has posted homework, switch to the tab with the newest homework, which now starts with theirs.
  useEffect(() => {
    const showNew = () => selectTab(NEWEST_TAB_INDEX)
    appEventBus.on(appEvents.PUBLISH_LESSON_DISH, showNew)
    return () => appEventBus.off(appEvents.PUBLISH_LESSON_DISH, showNew)
  }, [selectTab])

  const openHomeworkForm = () => {
    page.go(`/dishEdit?contentId=${contentId}`)
    analyseModule.trackEventWithMap('pl_homework_upload', { contentId })
  }

  return (
    <View style={styles.page}>
      <NavBar
        left={{ type: 'back' }}
        title={() => (
          <TabBar
            itemsData={tabs}
            selectedIndex={selectedIndex}
            onIndexChange={selectTab}
            tabWidth={200}
            lineWidth={25}
            fontSize={16}
            textStyle={styles.tab}
          />
        )}
        right={() => <View style={styles.balance} />}
      />
      <ListView
        // With its own key, the list of each tab starts at the top. Otherwise it would keep the scroll position of the
        // other tab, and students wouldn't see the homework that they have just posted.
        key={selectedIndex}
        {...getListProps(selectedIndex === NEWEST_TAB_INDEX ? newDishs : goodDishs)}
        numColumns={2}
        cell={HomeworkCard}
        cellProps={{ defaultTitle: title }}
        action={like}
        renderEmpty={() => <EmptyList text="还没有学员上传作品哟" />}
      />
      {!submitHidden && <BottomButton title="上传我的作品" style={styles.upload} onPress={openHomeworkForm} />}
    </View>
  )
}

const HomeworkCard = ({
  action,
  ...card
}: ListCellProps<Homework, (key: RowKey) => void> & { defaultTitle: string }) => (
  <CourseDishCard {...card} like={action} />
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  tab: { fontWeight: 'bold' },
  /** An empty view as wide as the back button, to keep the tabs centered. */
  balance: { width: 57 },
  upload: { backgroundColor: colors.accent },
})
