import { Controllers, declareField } from '@/core/framework/createClass'
import { FeedbackView } from './FeedbackView'
import { feedbackModel } from './feedbackModel'

/** How often the page checks for new messages from customer support. */
const POLL_INTERVAL_MS = 5000
/** Longer interval after a failed request, because each failure shows an error message. */
const RETRY_INTERVAL_MS = 30_000

/** The chat with customer support. */
export const AccountFeedbackController = Controllers.createClass({
  models: { feedbackModel },
  timer: declareField<ReturnType<typeof setTimeout> | undefined>(),

  initialize() {
    this.loadView(FeedbackView)
  },

  onShow() {
    this.fetch()
  },
  onPause() {
    clearTimeout(this.timer)
  },
  onDestroy() {
    clearTimeout(this.timer)
  },

  /** Loads the messages, and repeats this at intervals while the page is focused. */
  async fetch() {
    const isLoaded = await this.feedbackModel.fetch()
    clearTimeout(this.timer)
    if (this.isOnTop()) this.timer = setTimeout(() => this.fetch(), isLoaded ? POLL_INTERVAL_MS : RETRY_INTERVAL_MS)
  },

  async addComplaint(description: string) {
    const isSent = await this.feedbackModel.addComplaint(description)
    if (isSent) this.fetch()
    return isSent
  },

  render() {
    return { data: this.feedbackModel.getCurrentData() }
  },
})
export type AccountFeedbackController = InstanceType<typeof AccountFeedbackController>
