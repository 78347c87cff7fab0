import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { getPageType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import type { ActivityComponent, ActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity } from '../activityTypes'
import { readEntries } from '../entryLists'

const CONTENTS: number[] = [Kind.CONTENT_WORKS, Kind.SHORTLIST_CONTEST]
const SHORTLISTS: number[] = [Kind.SHORTLIST_CONTEST, Kind.RECIPE_CONTEST]

function linkOf({ luckyNum, type, contentId, contentActivityComponentId: id }: ActivityComponent, kind: number) {
  if (luckyNum || CONTENTS.includes(kind)) return getPageType(type, contentId) ?? ''
  return kind === Kind.WISH_CARD ? `/wishActivityDetail/${id}` : `/activityComponent/${id}`
}

/** The entries of the activity that the screen's address names, as its kind ranks them. */
export const activityRankModel = Models.createClass({
  contentId: '',
  activity: slot<LoadedRecord<Omit<Activity, 'viewer'>>>(),
  /** There as soon as the activity is. */
  list: slot<PageHelper<ActivityEntry> | undefined>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.activity = new LoadedRecord(this, async (get) => {
      const answer = await get<{ activity: Activity }>('/activity/get', { contentId: this.contentId })
      if (answer) this.list ??= this.rankingOf(answer.activity.activityAwardType)
      return answer?.activity
    })
  },

  async fetch() {
    await this.activity.fetch()
    await this.list?.fetch()
  },
  get loading(): { hasFailed: boolean; onRetry(): unknown } {
    return { ...this.activity.loading, onRetry: () => this.fetch() }
  },

  /** Places and votes of the rows above may have changed by the time the next page comes. */
  async fetchMore() {
    const { list } = this
    const isLoaded = await list?.fetchNext()
    if (isLoaded && list?.get().get('hasMore')) await list.fetch()
  },

  rankingOf(kind: number) {
    const read = readEntries((entry) => linkOf(entry, kind))
    const { contentId } = this
    if (SHORTLISTS.includes(kind)) {
      return new PageHelper(
        this,
        withQuery('/activity/getCandidateComponent', { contentId, listMode: 'voteNum' }),
        read,
        { pageSize: 6 },
      )
    }
    const isByPoint = kind === Kind.POINT_RANK_APPLY || !!this.getQueryArgv('isPoint')
    const listMode = isByPoint ? 'point' : 'voteRank'
    return new PageHelper(this, withQuery('/activity/getComponent', { contentId, listMode }), read)
  },

  getActivityData() {
    return this.activity.get()
  },
  getComponentData() {
    return this.list?.get()
  },
})
export type activityRankModel = InstanceType<typeof activityRankModel>
