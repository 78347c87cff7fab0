import { ActionSheet } from '@/components/ui/ActionSheet'
import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { type BrowseRecord, clientHistoryModel, type HistoryKind } from '@/view/shared/clientHistoryModel'
import { getLastType, HistoryTypes, setLastType } from './HistoryTypes'
import { HistoryView } from './HistoryView'

/**
 * The recipes and courses that the user has viewed. With `action=choose` in the URL, the user picks a recipe, which is
 * passed to the page that opened this one.
 */
export const HistoryController = Controllers.createClass({
  models: { clientHistoryModel },
  isChoosing: false,
  /** The selected tab. */
  kind: HistoryTypes.RECIPE as HistoryKind,
  /** False until the initial tab has been read from storage: the tab that the user selected last. */
  isReady: false,

  initialize() {
    this.loadView(HistoryView)
    this.isChoosing = this.clientHistoryModel.getQueryArgv('action') === 'choose'
  },

  async onShow() {
    if (!this.isReady && !this.isChoosing) this.kind = await getLastType()
    this.isReady = true
    this.changeKind(this.kind)
  },

  changeKind(kind: HistoryKind) {
    if (kind !== this.kind) setLastType(kind)
    this.kind = kind
    // Switch to the tab at once, not only when its list has been reloaded.
    this.__update()
    this.clientHistoryModel.fetch(kind)
  },

  changeEditState() {
    this.clientHistoryModel.changeEditState(this.kind)
  },
  select(key: RowKey) {
    this.clientHistoryModel.select(this.kind, key)
  },
  selectAll() {
    this.clientHistoryModel.selectAll(this.kind)
  },
  choose(recipe: Immutable<BrowseRecord>) {
    this.clientHistoryModel.getChooseCallback()?.(recipe)
    page.back()
  },

  deleteHistory() {
    const { kind, clientHistoryModel } = this
    const { isAllSelected, selected } = clientHistoryModel.lists[kind]
    const total = isAllSelected ? clientHistoryModel.get(kind).get('count') : 0
    if (!total && selected.isEmpty()) return message('请选择要删除的内容')
    const what = `${isAllSelected ? '全部' : ''}${total ? `${total}条` : ''}`
    page.showView(
      <ActionSheet
        buttons={[
          { text: '浏览历史删除后不可恢复', style: { fontSize: 13, color: '#999' } },
          {
            text: `删除${what}浏览历史`,
            style: { color: common.color.deepThemeColor },
            onPress: () => clientHistoryModel.delete(kind),
          },
        ]}
        otherButton={{ text: '取消' }}
      />,
    )
  },

  render() {
    const { kind, isChoosing, isReady, clientHistoryModel } = this
    const { isEdited, isAllSelected } = clientHistoryModel.lists[kind]
    return {
      kind,
      isChoosing,
      isReady,
      isEdited,
      isAllSelected,
      historyData: clientHistoryModel.lists.recipe.get(),
      courseData: clientHistoryModel.lists.lesson.get(),
    }
  },
})
export type HistoryController = InstanceType<typeof HistoryController>
