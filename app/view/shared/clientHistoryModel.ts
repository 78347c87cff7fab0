import { type ContentRow, linkRow, type Page } from '@/components/content/contentItem'
import { courseLink } from '@/components/content/courseLink'
import type { RecipeEntry } from '@/components/content/RecipeEntryCell'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { EditableList, type EditableRow } from '@/core/list/EditableList'
import type { RowKey } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { EducationCourse } from './educationTypes'

interface BrowseRecordRow {
  clientBrowseRecordId: number
  contentId: number
  /** Null when its author has deleted it. */
  recipe: (ContentRow & Pick<RecipeEntry, 'material' | 'dishNum'>) | null
}

interface CourseRecordRow {
  clientCourseActionId: number
  course: EducationCourse | null
}

/** A recipe that the user has opened. */
export interface BrowseRecord extends RecipeEntry {
  prefixTitle?: string
}

/** A course that the user has opened. */
export interface CourseHistoryRow extends EducationCourse, EditableRow {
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
    ...linkRow({ contentId, type: recipe.type }, clientBrowseRecordId),
  }
}

const toCourseHistoryRow = ({ clientCourseActionId, course }: CourseRecordRow): CourseHistoryRow | [] =>
  course ? { ...course, key: clientCourseActionId, link: courseLink(course) } : []

const createLists = (owner: Owner) => ({
  recipe: new EditableList(owner, '/browserecords/getbrowserecords', ({ count, data }: Page<BrowseRecordRow>) => ({
    count,
    data: data.flatMap(toBrowseRecord),
    pageSize: data.length,
  })),
  lesson: new EditableList(owner, '/education/getCourseHistory', (rows: CourseRecordRow[]) => ({
    data: rows.flatMap(toCourseHistoryRow),
    pageSize: rows.length,
  })),
})

type Lists = ReturnType<typeof createLists>
export type HistoryKind = keyof Lists

const DELETIONS = {
  recipe: { path: '/browserecords/del', ids: 'contentIds', id: 'contentId' },
  lesson: { path: '/education/delCourseHistory', ids: 'courseIds', id: 'educationCourseId' },
}

type ChooseCallback = (recipe: Immutable<BrowseRecord>) => void

/** One for the whole app: the page that wants a recipe leaves it here for the page on which the user chooses one. */
let chooseCallback: ChooseCallback | undefined

/** The recipes and the courses that the user has opened. */
export const clientHistoryModel = Models.createClass({
  lists: slot<Lists>(),

  initialize() {
    this.lists = createLists(this)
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

  /** Deletes what is ticked; when that is everything, also what has not been loaded yet. */
  async delete(kind: HistoryKind) {
    const list = this.lists[kind]
    const { path, ids, id } = DELETIONS[kind]
    const isCheckAll = list.isAllSelected
    const chosen = isCheckAll ? [] : list.selected.map((row) => row.getIn([id])).toArray()
    if (!(await withLoading(tell(path, { [ids]: chosen, isCheckAll })))) return
    message('删除成功')
    list.removeSelected()
    await this.fetch(kind)
  },

  setChooseCallback(callback: ChooseCallback) {
    chooseCallback = callback
  },
  getChooseCallback: () => chooseCallback,
})
export type clientHistoryModel = InstanceType<typeof clientHistoryModel>
