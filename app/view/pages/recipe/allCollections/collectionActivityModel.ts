import type { ContentRow, PaginatedResponse } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { checkCanJoin } from '@/view/shared/activity'

/** A contest that users enter with one of their recipe lists. */
interface CollectionContest {
  contentId: number
  /** The rules, as HTML. */
  activityIntroduce: string
}

/**
 * A recipe collection as the server sends it. Only recommended collections have a `recommendContentId`, and only those
 * that take part in the contest have a `contentActivityComponentId`.
 */
interface CollectionRow extends Pick<ContentRow, 'contentId' | 'coverTitle' | 'coverImage'> {
  recommendContentId?: number
  contentActivityComponentId?: number
  clientName: string
  clientImage: string
  isMaster: number
}

export interface RecipeCollection extends CollectionRow {
  key: number
  link: string
}

const toCollectionPage = (
  idField: 'recommendContentId' | 'contentActivityComponentId',
  { count, data }: PaginatedResponse<CollectionRow>,
) => ({
  count,
  data: data.map(
    (row): RecipeCollection => ({
      ...row,
      key: row[idField] ?? row.contentId,
      link: `/collection/${row.contentId}`,
    }),
  ),
})

const createCollectionLists = (owner: ListOwner) => [
  new PageHelper(owner, '/recommend/getContent?type=2', (recommended: PaginatedResponse<CollectionRow>) =>
    toCollectionPage('recommendContentId', recommended),
  ),
  new PageHelper(
    owner,
    '/activity/getComponentByClientCollection',
    ({ activity }: { activity: { component: PaginatedResponse<CollectionRow> } }) =>
      toCollectionPage('contentActivityComponentId', activity.component),
  ),
]

/** Loads a contest and its recipe collections, and lets users enter one of their recipe lists. */
export const collectionActivityModel = Models.createClass({
  activity: declareField<LoadedRecord<CollectionContest>>(),
  /** The lists of the two tabs: recommended collections, and the latest ones that take part in the contest. */
  lists: declareField<ReturnType<typeof createCollectionLists>>(),
  selectedIndex: 0,

  initialize() {
    this.activity = new LoadedRecord(
      this,
      '/activity/getByClientCollection',
      {},
      (answer: { activity?: CollectionContest }) => answer.activity,
    )
    this.lists = createCollectionLists(this)
  },

  fetchActivity() {
    return this.activity.fetch()
  },

  fetch(index?: number) {
    this.selectedIndex = index ?? this.selectedIndex
    this.change()
    return this.lists[this.selectedIndex].fetch()
  },

  /**
   * Lets the user choose one of their recipe lists for the contest, if they are allowed to take part. Once a list is
   * submitted, the app returns to this page.
   */
  join() {
    const activityId = this.activity.get().get('contentId')
    page.checkLogin(async (client) => {
      if (!(await checkCanJoin(activityId)) || !this.isOnTop()) return
      page.markCurrentRoute()
      page.go(`/collect/${client.get('clientId')}?activityId=${activityId}`)
    })
  },

  getData() {
    return this.activity.get()
  },
  getListData() {
    return this.lists[this.selectedIndex].get()
  },
})
export type collectionActivityModel = InstanceType<typeof collectionActivityModel>
