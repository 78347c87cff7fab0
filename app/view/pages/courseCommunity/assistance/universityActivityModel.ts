import { declareField, Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'

interface AssistanceActivity {
  courseImage: string
  courseTitle: string
  courseType: number
  /** The user who wants the course for free. */
  masterClient: { clientImage: string }
  /** The friends who have helped so far. */
  joinClient?: { clientImage: string }[]
  shareTitle?: string
  shareSummary?: string
}

/** Id of the notice that contains the rules of the promotion. */
const RULES_NOTICE_ID = 10106

/**
 * The state of a promotion in which a user gets a course for free if enough friends help. The ids of the user and of
 * the course are in the page's URL.
 */
export const universityActivityModel = Models.createClass({
  clientId: '',
  contentId: '',
  activity: declareField<LoadedRecord<AssistanceActivity>>(),
  /** The rules of the promotion as HTML; empty until they are loaded, or if there are none. */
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
    const notice = await fetchData.quietly<{ content?: string }>('/notice/get', { noticeId: RULES_NOTICE_ID })
    this.notice = notice?.content ?? ''
    this.change()
  },
})
export type universityActivityModel = InstanceType<typeof universityActivityModel>
