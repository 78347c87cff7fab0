import { openTopTip } from '@/core/dialog/tips'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { getPageType } from '@/core/router/getPageType'
import { type ActivityComponent, type ActivityEntry, reportShare, voteRow } from './activity'

const complete = (entry: ActivityComponent): ActivityEntry => ({
  ...entry,
  key: entry.contentActivityComponentId,
  link: getPageType(entry.type, entry.contentId) ?? '',
})

const praise = () => openTopTip('支持成功！每天可以支持一次！明天继续哦么么哒～')

/** One entry of an activity: the one that the screen's address names, unless the screen asks for another. */
export const activityDetailModel = Models.createClass({
  contentActivityComponentId: '' as number | string,
  entry: slot<LoadedRecord<ActivityEntry>>(),

  initialize() {
    this.contentActivityComponentId = this.getSegment(1) ?? ''
    this.entry = new LoadedRecord(this, async (get) => {
      const { contentActivityComponentId } = this
      const entry = await get<ActivityComponent>('/activity/getSingleComponent', { contentActivityComponentId })
      return entry && complete(entry)
    })
  },

  get() {
    return this.entry.get()
  },
  fetch(id?: number | string) {
    this.contentActivityComponentId = id ?? this.contentActivityComponentId
    return this.entry.fetch()
  },

  /** Reports that the user has shared the activity. `done` runs once that counts. */
  async share(done?: () => void) {
    if (!(await reportShare(this.get().get('activityContentId') ?? 0))) return
    this.entry.setItem(this.get().set('isShowRank', true))
    this.change()
    done?.()
  },

  /** Votes for the entry. `done` runs once the service has counted the vote; without it a tip says so. */
  async fetchDishClickLike(done = praise) {
    const id = this.contentActivityComponentId
    if (!(await voteRow(this.entry, id, id))) return
    done()
    // The entry above is nearer now.
    this.entry.fetch()
  },
})
export type activityDetailModel = InstanceType<typeof activityDetailModel>
