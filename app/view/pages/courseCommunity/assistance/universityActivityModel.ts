import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'

interface AssistanceActivity {
  courseImage: string
  courseTitle: string
  courseType: number
  /** Who wants the course. */
  masterClient: { clientImage: string }
  /** Who has helped so far. */
  joinClient?: { clientImage: string }[]
  shareTitle?: string
  shareSummary?: string
}

/** The rules of the activity. */
const NOTICE = 10106

/** How far the student in the screen's address has come to a free place in the course there. */
export const universityActivityModel = Models.createClass({
  clientId: '',
  contentId: '',
  activity: slot<LoadedRecord<AssistanceActivity>>(),
  /** HTML; "" without any. */
  notice: '',

  initialize() {
    this.clientId = this.getQueryArgv('clientId') ?? ''
    this.contentId = this.getQueryArgv('contentId') ?? ''
    this.activity = new LoadedRecord(
      this,
      '/education/getActivityAssistance',
      { clientId: this.clientId, courseId: this.contentId },
      (activity: AssistanceActivity) => activity.masterClient && activity,
    )
  },

  fetch() {
    return this.activity.fetch()
  },
  async fetchNotice() {
    const notice = await ask.quietly<{ content?: string }>('/notice/get', { noticeId: NOTICE })
    this.notice = notice?.content ?? ''
    this.change()
  },
})
export type universityActivityModel = InstanceType<typeof universityActivityModel>
