import { openTopTip } from '@/core/dialog/tips'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { getPageType } from '@/core/router/getPageType'
import { type ActivityComponent, type ActivityEntry, reportShare, voteForEntry } from './activity'

const toActivityEntry = (entry: ActivityComponent): ActivityEntry => ({
  ...entry,
  key: entry.contentActivityComponentId,
  link: getPageType(entry.type, entry.contentId) ?? '',
})

const showVoteSuccess = () => openTopTip('支持成功！每天可以支持一次！明天继续哦么么哒～')

/**
 * A user's entry in an activity, such as a cake in a baking contest. Its id comes from the screen's URL, unless one is
 * passed to `fetch`.
 */
export const activityDetailModel = Models.createClass({
  contentActivityComponentId: '' as number | string,
  entry: declareField<LoadedRecord<ActivityEntry>>(),

  initialize() {
    this.contentActivityComponentId = this.getSegment(1) ?? ''
    this.entry = new LoadedRecord(this, async (get) => {
      const { contentActivityComponentId } = this
      const entry = await get<ActivityComponent>('/activity/getSingleComponent', { contentActivityComponentId })
      return entry && toActivityEntry(entry)
    })
  },

  get() {
    return this.entry.get()
  },
  fetch(id?: number | string) {
    this.contentActivityComponentId = id ?? this.contentActivityComponentId
    return this.entry.fetch()
  },

  /** Called after the user has shared the activity, which unlocks its leaderboard. */
  async share(done?: () => void) {
    if (!(await reportShare(this.get().get('activityContentId') ?? 0))) return
    this.entry.setItem(this.get().set('isShowRank', true))
    this.change()
    done?.()
  },

  /** Votes for the entry. By default, `done` shows a success message. */
  async fetchDishClickLike(done = showVoteSuccess) {
    const id = this.contentActivityComponentId
    if (!(await voteForEntry(this.entry, id, id))) return
    done()
    // Reload the entry to update how many votes it needs for the next rank.
    this.entry.fetch()
  },
})
export type activityDetailModel = InstanceType<typeof activityDetailModel>
