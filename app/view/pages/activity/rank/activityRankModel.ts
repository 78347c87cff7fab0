import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { getPageType } from '@/core/router/getPageType'
import { withQuery } from '@/core/router/url'
import type { ActivityComponent, ActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import type { Activity } from '../activityTypes'
import { createEntriesParser } from '../entryLists'

const KINDS_WITH_CONTENT_LINKS: number[] = [Kind.CONTENT_WORKS, Kind.SHORTLIST_CONTEST]
const SHORTLIST_KINDS: number[] = [Kind.SHORTLIST_CONTEST, Kind.RECIPE_CONTEST]

function getRankedEntryLink(
  { luckyNum, type, contentId, contentActivityComponentId: id }: ActivityComponent,
  kind: number,
) {
  if (luckyNum || KINDS_WITH_CONTENT_LINKS.includes(kind)) return getPageType(type, contentId) ?? ''
  return kind === Kind.WISH_CARD ? `/wishActivityDetail/${id}` : `/activityComponent/${id}`
}

/**
 * Leaderboard of an activity. Depending on the kind of activity, entries are ranked by votes or by points. The
 * activity's id comes from the screen's URL.
 */
export const activityRankModel = Models.createClass({
  contentId: '',
  activity: declareField<LoadedRecord<Omit<Activity, 'viewer'>>>(),
  /** Undefined until the activity is loaded: its kind decides how the list is loaded. */
  list: declareField<PageHelper<ActivityEntry> | undefined>(),

  initialize() {
    this.contentId = this.getSegment(1) ?? ''
    this.activity = new LoadedRecord(this, async (get) => {
      const response = await get<{ activity: Activity }>('/activity/get', { contentId: this.contentId })
      if (response) this.list ??= this.createRankList(response.activity.activityAwardType)
      return response?.activity
    })
  },

  async fetch() {
    await this.activity.fetch()
    await this.list?.fetch()
  },
  get loading(): { hasFailed: boolean; onRetry(): unknown } {
    return { ...this.activity.loading, onRetry: () => this.fetch() }
  },

  /**
   * Loads the next page. If it contains any rows, also reloads the earlier pages, because their ranks and votes may
   * have changed.
   */
  async fetchMore() {
    const { list } = this
    const isLoaded = await list?.fetchNext()
    if (isLoaded && list?.get().get('hasMore')) await list.fetch()
  },

  createRankList(kind: number) {
    const parseEntries = createEntriesParser((entry) => getRankedEntryLink(entry, kind))
    const { contentId } = this
    if (SHORTLIST_KINDS.includes(kind)) {
      return new PageHelper(
        this,
        withQuery('/activity/getCandidateComponent', { contentId, listMode: 'voteNum' }),
        parseEntries,
        { pageSize: 6 },
      )
    }
    const isByPoint = kind === Kind.POINT_RANK_APPLY || !!this.getQueryArgv('isPoint')
    const listMode = isByPoint ? 'point' : 'voteRank'
    return new PageHelper(this, withQuery('/activity/getComponent', { contentId, listMode }), parseEntries)
  },

  getActivityData() {
    return this.activity.get()
  },
  getComponentData() {
    return this.list?.get()
  },
})
export type activityRankModel = InstanceType<typeof activityRankModel>
