import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CourseDishCard } from '@/components/content/CourseDishCard'
import type { Homework } from '@/components/content/homework'
import { BottomButton } from '@/components/ui/BottomButton'
import { EmptyList } from '@/components/ui/EmptyList'
import { type ListCellProps, ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { TabBar } from '@/components/ui/TabBar'
import { analyseModule } from '@/core/errors/analyseModule'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { colors } from '@/core/style/colors'
import { useStable } from '@/core/util/useStable'
import type { DishRankController } from './DishRankController'

const NEW = 1
const tabs = [{ tabLabel: '学霸榜' }, { tabLabel: '最新' }]

export function DishRankView(props: PageProps<DishRankController>) {
  const { goodDishs, newDishs, title, contentId, submitHidden, beginsWithNew, action } = props
  const [selectedIndex, setSelectedIndex] = useState(beginsWithNew ? NEW : 0)
  const like = useStable((key: RowKey) => void action('like', key))
  const select = useStable((index: number) => {
    setSelectedIndex(index)
    action('fetch', index === NEW ? 'new' : 'good')
  })

  // Who has handed in the own homework sees it first.
  useEffect(() => {
    const showNew = () => select(NEW)
    appEventBus.on(appEvents.PUBLISH_LESSON_DISH, showNew)
    return () => appEventBus.off(appEvents.PUBLISH_LESSON_DISH, showNew)
  }, [select])

  const upload = () => {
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
            onIndexChange={select}
            tabWidth={200}
            lineWidth={25}
            fontSize={16}
            textStyle={styles.tab}
          />
        )}
        right={() => <View style={styles.balance} />}
      />
      <ListView
        {...listProps(selectedIndex === NEW ? newDishs : goodDishs)}
        numColumns={2}
        cell={Card}
        cellProps={{ defaultTitle: title }}
        action={like}
        renderEmpty={() => <EmptyList text="还没有学员上传作品哟" />}
      />
      {!submitHidden && <BottomButton title="上传我的作品" style={styles.upload} onPress={upload} />}
    </View>
  )
}

const Card = ({ action, ...card }: ListCellProps<Homework, (key: RowKey) => void> & { defaultTitle: string }) => (
  <CourseDishCard {...card} like={action} />
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  tab: { fontWeight: 'bold' },
  /** As wide as the back button: the tabs stay in the middle. */
  balance: { width: 57 },
  upload: { backgroundColor: colors.accent },
})
