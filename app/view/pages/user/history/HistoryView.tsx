import { CourseEntryCell } from '@/components/content/CourseEntryCell'
import { RecipeEntryCell } from '@/components/content/RecipeEntryCell'
import { ListView, listProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { SelectionBar } from '@/components/ui/SelectionBar'
import { TabBar } from '@/components/ui/TabBar'
import { TabPages } from '@/components/ui/TabPages'
import { Views } from '@/core/framework/Views'
import type { RowKey } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { BrowseRecord } from '@/view/shared/clientHistoryModel'
import type { HistoryController } from './HistoryController'
import { HistoryTypes } from './HistoryTypes'

const KINDS = [HistoryTypes.RECIPE, HistoryTypes.LESSON]
const TABS = [{ tabLabel: '食谱' }, { tabLabel: '课程' }]

export const HistoryView = Views.createClass<HistoryController>()({
  select(key: RowKey) {
    this.action('select', key)
  },
  choose(recipe: Immutable<BrowseRecord>) {
    this.action('choose', recipe)
  },

  render() {
    const { kind, isChoosing, isReady, isEdited, isAllSelected, historyData, courseData } = this.props
    const selectedIndex = KINDS.indexOf(kind)
    return (
      <>
        <NavBar
          title="我的浏览记录"
          left={isChoosing ? { title: '取消' } : { type: 'back' }}
          right={
            isChoosing
              ? undefined
              : { title: isEdited ? '完成' : '编辑', onPress: () => this.action('changeEditState') }
          }
        />
        {isReady && !isChoosing && !isEdited && (
          <TabBar
            itemsData={TABS}
            selectedIndex={selectedIndex}
            onPress={(index) => this.action('changeKind', KINDS[index])}
            selectedTextStyle={{ fontWeight: 'bold' }}
          />
        )}
        {isReady && (
          <TabPages selectedIndex={selectedIndex}>
            <ListView
              {...listProps(historyData)}
              cell={RecipeEntryCell}
              cellProps={{ select: this.select, choose: isChoosing ? this.choose : undefined }}
            />
            <ListView {...listProps(courseData)} cell={CourseEntryCell} cellProps={{ select: this.select }} />
          </TabPages>
        )}
        {isEdited && (
          <SelectionBar
            isAllSelected={isAllSelected}
            selectAll={() => this.action('selectAll')}
            title="删除历史"
            onPress={() => this.action('deleteHistory')}
          />
        )}
      </>
    )
  },
})
