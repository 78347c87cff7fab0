import { addKeyAndLink, type ContentRow, type PaginatedResponse } from '@/components/content/contentItem'
import { getCourseLink } from '@/components/content/getCourseLink'
import type { RecipeEntry } from '@/components/content/RecipeEntryCell'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import type { RowKey } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { SelectableList, type SelectableRow } from '@/core/list/SelectableList'
import { withLoading } from '@/core/page/loading'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { EducationCourse } from './educationTypes'

interface BrowseRecordRow {
  clientBrowseRecordId: number
  contentId: number
  /** Null if the author has deleted the recipe. */
  recipe: (ContentRow & Pick<RecipeEntry, 'material' | 'dishNum'>) | null
}

interface CourseRecordRow {
  clientCourseActionId: number
  course: EducationCourse | null
}

/** A recipe that the user has viewed. */
export interface BrowseRecord extends RecipeEntry {
  prefixTitle?: string
}

export interface CourseHistoryRow extends EducationCourse, SelectableRow {
  link: string
}

function toBrowseRecord({ clientBrowseRecordId, contentId, recipe }: BrowseRecordRow): BrowseRecord | [] {
  if (!recipe) return []
  const { coverImage, coverTitle, coverSummary, clientName, dishNum, collectNum, material, prefixTitle } = recipe
  return {
    coverImage,
    coverTitle,
    coverSummary,
    clientName,
    dishNum,
    collectNum,
    material,
    prefixTitle,
    ...addKeyAndLink({ contentId, type: recipe.type }, clientBrowseRecordId),
  }
}

const toCourseHistoryRow = ({ clientCourseActionId, course }: CourseRecordRow): CourseHistoryRow | [] =>
  course ? { ...course, key: clientCourseActionId, link: getCourseLink(course) } : []

const createHistoryLists = (owner: ListOwner) => ({
  recipe: new SelectableList(
    owner,
    '/browserecords/getbrowserecords',
    ({ count, data }: PaginatedResponse<BrowseRecordRow>) => ({
      count,
      data: data.flatMap(toBrowseRecord),
      pageSize: data.length,
    }),
  ),
  lesson: new SelectableList(owner, '/education/getCourseHistory', (rows: CourseRecordRow[]) => ({
    data: rows.flatMap(toCourseHistoryRow),
    pageSize: rows.length,
  })),
})

type HistoryLists = ReturnType<typeof createHistoryLists>
export type HistoryKind = keyof HistoryLists

const DELETE_REQUESTS = {
  recipe: { path: '/browserecords/del', ids: 'contentIds', id: 'contentId' },
  lesson: { path: '/education/delCourseHistory', ids: 'courseIds', id: 'educationCourseId' },
}

type ChooseRecipeCallback = (recipe: Immutable<BrowseRecord>) => void

/**
 * Called with the recipe that the user chooses from the history. It's a global variable because another page sets it,
 * e.g. the form for a post about this recipe.
 */
let chooseCallback: ChooseRecipeCallback | undefined

/** The recipes and courses that the user has viewed. */
export const clientHistoryModel = Models.createClass({
  lists: declareField<HistoryLists>(),

  initialize() {
    this.lists = createHistoryLists(this)
  },

  get(kind: HistoryKind) {
    return this.lists[kind].get()
  },
  fetch(kind: HistoryKind) {
    return this.lists[kind].fetch()
  },

  changeEditState(kind: HistoryKind) {
    this.lists[kind].changeEditState()
    this.change()
  },
  select(kind: HistoryKind, key: RowKey) {
    this.lists[kind].select(key)
    this.change()
  },
  selectAll(kind: HistoryKind) {
    this.lists[kind].selectAll()
    this.change()
  },

  /** Deletes the selected rows. If all are selected, this includes those that aren't loaded yet. */
  async delete(kind: HistoryKind) {
    const list = this.lists[kind]
    const { path, ids, id } = DELETE_REQUESTS[kind]
    const isCheckAll = list.isAllSelected
    const chosen = isCheckAll ? [] : list.selected.map((row) => row.getIn([id])).toArray()
    if (!(await withLoading(sendToServer(path, { [ids]: chosen, isCheckAll })))) return
    message('删除成功')
    list.removeSelected()
    await this.fetch(kind)
  },

  setChooseCallback(callback: ChooseRecipeCallback) {
    chooseCallback = callback
  },
  getChooseCallback: () => chooseCallback,
})
export type clientHistoryModel = InstanceType<typeof clientHistoryModel>
