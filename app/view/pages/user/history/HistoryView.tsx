import { CourseEntryCell } from '@/components/content/CourseEntryCell'
import { RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SelectionBar } from '@/components/ui/SelectionBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import type { PageProps } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { BrowseRecord } from '@/view/shared/clientHistoryModel'
import type { HistoryController } from './HistoryController'
import { HistoryTypes } from './HistoryTypes'

const TAB_KINDS = [HistoryTypes.RECIPE, HistoryTypes.LESSON]
const TABS = [{ tabLabel: '食谱' }, { tabLabel: '课程' }]

export function HistoryView({
  kind,
  isChoosing,
  isReady,
  isEdited,
  isAllSelected,
  historyData,
  courseData,
  action,
}: PageProps<HistoryController>) {
  const select = useStableCallback((key: RowKey) => action('select', key))
  const choose = useStableCallback((recipe: Immutable<BrowseRecord>) => action('choose', recipe))
  const selectedIndex = TAB_KINDS.indexOf(kind)
  return (
    <>
      <NavBar
        title="我的浏览记录"
        left={isChoosing ? { title: '取消' } : { type: 'back' }}
        right={isChoosing ? undefined : { title: isEdited ? '完成' : '编辑', onPress: () => action('changeEditState') }}
      />
      {isReady && !isChoosing && !isEdited && (
        <TabBar
          itemsData={TABS}
          selectedIndex={selectedIndex}
          onPress={(index) => action('changeKind', TAB_KINDS[index])}
          selectedTextStyle={{ fontWeight: 'bold' }}
        />
      )}
      {isReady && (
        <TabPages selectedIndex={selectedIndex}>
          <ListView
            {...getListProps(historyData)}
            cell={RecipeEntryCell}
            cellProps={{ select, choose: isChoosing ? choose : undefined }}
          />
          <ListView {...getListProps(courseData)} cell={CourseEntryCell} cellProps={{ select }} />
        </TabPages>
      )}
      {isEdited && (
        <SelectionBar
          isAllSelected={isAllSelected}
          selectAll={() => action('selectAll')}
          title="删除历史"
          onPress={() => action('deleteHistory')}
        />
      )}
    </>
  )
}
