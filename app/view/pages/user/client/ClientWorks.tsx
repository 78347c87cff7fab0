import { type ReactNode, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import type { ContentItem } from '@/components/content/contentItem'
import { EmptyList } from '@/components/ui/EmptyList'
import { listProps } from '@/components/ui/ListView'
import { TabBar } from '@/components/ui/TabBar'
import { TabbedList } from '@/components/ui/TabbedList'
import type { PageState } from '@/core/list/PageHelper'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import type { ClientContentCount, DatedDish } from './clientTypes'
import { DishMonthCell, groupByMonth } from './DishMonthCell'
import { UserRecipeCell } from './UserRecipeCell'

interface ClientWorksProps {
  /** What stands above the works. */
  header: ReactNode
  count: Immutable<ClientContentCount>
  selectedIndex: number
  recipes: PageState<ContentItem>
  dishes: PageState<DatedDish>
  /** Shows a list and loads it again. */
  fetch(index: number): Promise<unknown>
}

/** A quick answer would make the spinner flicker. */
const REFRESH_TIME = 2000

/** What a user has published: the recipes, or the dishes month by month. */
export function ClientWorks({ header, count, selectedIndex, recipes, dishes, fetch }: ClientWorksProps) {
  const months = useMemo(() => groupByMonth(dishes.get('data')), [dishes])
  // A list with rows knows what has been deleted since the counts came.
  const tab = (name: string, list: typeof recipes | typeof dishes, number: number, index: number) => ({
    tabLabel: `${name}·${list.get('data').isEmpty() ? number : list.get('count')}`,
    onPress: () => void fetch(index),
  })
  const list = {
    header,
    selectedIndex,
    renderTabs: () => (
      <TabBar
        itemsData={[tab('食谱', recipes, count.get('recipeNum'), 0), tab('作品', dishes, count.get('dishNum'), 1)]}
        selectedIndex={selectedIndex}
        selectedTextStyle={styles.selected}
        style={styles.tabs}
      />
    ),
    renderEmpty: () => <EmptyList text="分享是一种美德～" />,
    onTop: () => Promise.all([fetch(selectedIndex), delay(REFRESH_TIME)]),
  }
  return selectedIndex === 0 ? (
    <TabbedList {...listProps(recipes)} {...list} cell={UserRecipeCell} />
  ) : (
    <TabbedList {...listProps(dishes)} {...list} itemsData={months} cell={DishMonthCell} />
  )
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: '#fff' },
  selected: { fontWeight: 'bold' },
})
