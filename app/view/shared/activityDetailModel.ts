import { openTopTip } from '@/core/dialog/tips'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { getPageType } from '@/core/list/getPageType'
import { type Rows, recordIn } from '@/core/list/rows'
import { toImmutable } from '@/core/util/immutable'
import { type ActivityComponent, type ActivityRow, reportShare, voteRow } from './activity'

const complete = (entry: ActivityComponent) => ({
  ...entry,
  key: entry.contentActivityComponentId,
  link: getPageType(entry.type, entry.contentId) ?? '',
})

const praise = () => openTopTip('支持成功！每天可以支持一次！明天继续哦么么哒～')

/** One entry of an activity: the one that the screen's address names, unless the screen asks for another. */
export const activityDetailModel = Models.createClass({
  contentActivityComponentId: '' as number | string,
  componentData: toImmutable({ normalVoteNum: 0 }) as unknown as ActivityRow,
  /** The last load was refused or never answered. */
  hasFailed: false,
  /** The entry as the only row of a list. */
  self: slot<Rows<ActivityRow>>(),

  initialize() {
    this.contentActivityComponentId = this.getSegment(1) ?? ''
    this.self = recordIn(this, 'componentData')
  },

  /** The entry; without an id until it has been fetched. */
  get() {
    return this.componentData
  },

  async fetch(id?: number | string) {
    this.contentActivityComponentId = id ?? this.contentActivityComponentId
    const { contentActivityComponentId } = this
    const entry = await ask<ActivityComponent>('/activity/getSingleComponent', { contentActivityComponentId })
    this.hasFailed = !entry
    if (entry) this.componentData = toImmutable(complete(entry))
    this.change()
  },

  /** Reports that the user has shared the activity. `done` runs once that counts. */
  async share(done?: () => void) {
    if (!(await reportShare(this.componentData.get('activityContentId') ?? 0))) return
    this.componentData = this.componentData.set('isShowRank', true)
    this.change()
    done?.()
  },

  /** Votes for the entry. `done` runs once the service has counted the vote; without it a tip says so. */
  async fetchDishClickLike(done = praise) {
    const id = this.contentActivityComponentId
    if (await voteRow(this.self, id, id)) done()
  },
})
export type activityDetailModel = InstanceType<typeof activityDetailModel>
