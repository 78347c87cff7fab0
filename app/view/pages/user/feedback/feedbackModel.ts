import { getPageRows } from '@/components/content/contentItem'
import { getVersionAndModel } from '@/core/device/getVersionAndModel'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { page } from '@/core/page/page'
import { sendOnce } from '@/core/page/sendOnce'
import { settings } from '@/core/settings'
import { windowMetrics } from '@/platform/windowMetrics'

/** Name under which the unsent text is stored as a draft. */
export const FEEDBACK_DRAFT_NAME = 'feedback'
const MESSAGE_LIST_PATH = '/v2/feedback/getSelf'

interface FeedbackRow {
  feedbackId: number
  /**
   * 3 if the message is from customer support, with its text in `description`. Other values: a message from the user.
   */
  type: number
  /** E.g. "2024-03-05 20:00:00". */
  createTime: string
  clientImage: string
  /** The text of the message, or the URL of a picture. */
  description?: string
  /** The reply from customer support, if there is one. */
  comment?: string
}

type MessagePage = FeedbackRow[] | { data?: FeedbackRow[] }

export interface FeedbackEntry extends FeedbackRow {
  key: number
}

const removeUrlScheme = (address: string) => address.replace(/^https?:/, '')
/** Whether the message is a picture, i.e. the URL of a file on the app's image server. */
export const isImage = (text: string) => removeUrlScheme(text).startsWith(`${removeUrlScheme(settings.imageUrl)}/`)

/**
 * Returns the URL of the screen below the feedback page. It's sent with the message, which may be about that screen.
 */
function getPreviousScreenUrl() {
  const route = page.getCurrentRoutes().at(-2)
  return route?.params?.url ?? route?.name ?? ''
}

/**
 * Returns the same list each time the page opens. So if the user leaves the page while a message is being sent, the
 * list still shows that message when they come back.
 */
const getSharedMessageList = createSharedStateGetter(
  (owner) =>
    new PageHelper<FeedbackEntry>(owner, MESSAGE_LIST_PATH, (page: MessagePage) => ({
      data: getPageRows(page).map((row) => ({ ...row, key: row.feedbackId })),
    })),
)

/** The messages between the user and customer support, newest first. */
export const feedbackModel = Models.createClass({
  list: declareField<PageHelper<FeedbackEntry>>(),

  initialize() {
    this.list = getSharedMessageList(this)
  },

  getCurrentData() {
    return this.list.get()
  },
  fetch() {
    return this.list.fetch()
  },

  /** `description` is a text or the URL of a picture. */
  async addComplaint(description: string) {
    const browser = getPreviousScreenUrl()
    const { model, version } = await getVersionAndModel()
    const size = `${[windowMetrics.width, windowMetrics.height, windowMetrics.pixelRatio].join('X')};`
    const proposal = { description, model: model + size, version, browser }
    return Boolean(await sendOnce('/feedback/addProposal', proposal, '/account/feedback'))
  },
})
export type feedbackModel = InstanceType<typeof feedbackModel>
