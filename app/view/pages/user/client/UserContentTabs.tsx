import { type ReactNode, useMemo } from 'react'
import { StyleSheet } from 'react-native'
import type { ContentItem } from '@/components/content/contentItem'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps } from '@/components/ui/ListView'
import { TabBar } from '@/components/ui/TabBar'
import { TabbedList } from '@/components/ui/TabbedList'
import type { PageState } from '@/core/list/PageHelper'
import { delay } from '@/core/util/delay'
import type { Immutable } from '@/core/util/immutable'
import type { ClientContentCount, DatedDish } from './clientTypes'
import { DishMonthCell, groupDishesByMonth } from './DishMonthCell'
import { UserRecipeCell } from './UserRecipeCell'

interface UserContentTabsProps {
  /** Rendered above the tabs. */
  header: ReactNode
  count: Immutable<ClientContentCount>
  selectedIndex: number
  recipes: PageState<ContentItem>
  dishes: PageState<DatedDish>
  /** Selects the tab with this index and reloads its list. */
  fetch(index: number): Promise<unknown>
}

/** Minimum time that the refresh spinner is shown. Otherwise, it flickers when the server responds quickly. */
const MIN_SPINNER_MS = 2000

/** Two tabs: the recipes that a user has published, and posts about what they have baked ("dishes"), by month. */
export function UserContentTabs({ header, count, selectedIndex, recipes, dishes, fetch }: UserContentTabsProps) {
  const months = useMemo(() => groupDishesByMonth(dishes.get('data')), [dishes])
  // Once the recipes are loaded, use their list's count: unlike `count`, it's updated when the user deletes a recipe. The
  // dish list has no such count: its response may contain the number of months instead.
  const areRecipesLoaded = !recipes.get('data').isEmpty() || !recipes.get('hasMore')
  const recipeNum = areRecipesLoaded ? recipes.get('count') : count.get('recipeNum')
  const getTabProps = (tabLabel: string, index: number) => ({ tabLabel, onPress: () => void fetch(index) })
  const list = {
    header,
    selectedIndex,
    renderTabs: () => (
      <TabBar
        itemsData={[getTabProps(`食谱·${recipeNum}`, 0), getTabProps(`作品·${count.get('dishNum')}`, 1)]}
        selectedIndex={selectedIndex}
        selectedTextStyle={styles.selected}
        style={styles.tabs}
      />
    ),
    renderEmpty: () => <EmptyList text="分享是一种美德～" />,
    onTop: () => Promise.all([fetch(selectedIndex), delay(MIN_SPINNER_MS)]),
  }
  return selectedIndex === 0 ? (
    <TabbedList {...getListProps(recipes)} {...list} cell={UserRecipeCell} />
  ) : (
    <TabbedList {...getListProps(dishes)} {...list} itemsData={months} cell={DishMonthCell} />
  )
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: '#fff' },
  selected: { fontWeight: 'bold' },
})
