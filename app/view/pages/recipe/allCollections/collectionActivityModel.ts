import type { ContentRow, Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { page } from '@/core/page/page'
import { checkCanJoin } from '@/view/shared/activity'

interface CollectionActivity {
  contentId: number
  /** The rules, as HTML. */
  activityIntroduce: string
}

/** A collection that is recommended or that takes part in the activity; each has an id as such. */
interface CollectionRow extends Pick<ContentRow, 'contentId' | 'coverTitle' | 'coverImage'> {
  recommendContentId?: number
  contentActivityComponentId?: number
  clientName: string
  clientImage: string
  isMaster: number
}

export interface ActivityCollection extends CollectionRow {
  key: number
  link: string
}

const toItems = (id: 'recommendContentId' | 'contentActivityComponentId', { count, data }: Page<CollectionRow>) => ({
  count,
  data: data.map(
    (row): ActivityCollection => ({ ...row, key: row[id] ?? row.contentId, link: `/collection/${row.contentId}` }),
  ),
})

const createLists = (owner: Owner) => [
  new PageHelper(owner, '/recommend/getContent?type=2', (recommended: Page<CollectionRow>) =>
    toItems('recommendContentId', recommended),
  ),
  new PageHelper(
    owner,
    '/activity/getComponentByClientCollection',
    ({ activity }: { activity: { component: Page<CollectionRow> } }) =>
      toItems('contentActivityComponentId', activity.component),
  ),
]

/** The activity in which users enter their recipe lists, with the recommended and the latest ones. */
export const collectionActivityModel = Models.createClass({
  activity: slot<LoadedRecord<CollectionActivity>>(),
  lists: slot<ReturnType<typeof createLists>>(),
  selectedIndex: 0,

  initialize() {
    this.activity = new LoadedRecord(
      this,
      '/activity/getByClientCollection',
      {},
      (answer: { activity?: CollectionActivity }) => answer.activity,
    )
    this.lists = createLists(this)
  },

  fetchActivity() {
    return this.activity.fetch()
  },

  /** Loads the selected tab again, or selects another one and loads that. */
  fetch(index?: number) {
    this.selectedIndex = index ?? this.selectedIndex
    this.change()
    return this.lists[this.selectedIndex].fetch()
  },

  /** Lets a member who may join choose one of his lists. The page there returns here once the list is entered. */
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
