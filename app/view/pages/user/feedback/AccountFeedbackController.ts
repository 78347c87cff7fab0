import { Controllers, slot } from '@/core/framework/createClass'
import { FeedbackView } from './FeedbackView'
import { feedbackModel } from './feedbackModel'

/** How often the page asks whether support has answered. */
const NEWS_INTERVAL = 5000
/** The same after a failure, of which the user reads each time. */
const RETRY_INTERVAL = 30_000

/** A chat with the service's support. */
export const AccountFeedbackController = Controllers.createClass({
  models: { feedbackModel },
  timer: slot<ReturnType<typeof setTimeout> | undefined>(),

  initialize() {
    this.loadView(FeedbackView)
  },

  onCreate() {
    this.feedbackModel.checkDraft()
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

  /** Loads the messages, and from then on what is new, as long as the user is here. */
  async fetch() {
    const isLoaded = await this.feedbackModel.fetch()
    clearTimeout(this.timer)
    if (this.isOnTop()) this.timer = setTimeout(() => this.fetch(), isLoaded ? NEWS_INTERVAL : RETRY_INTERVAL)
  },

  /** Resolves to whether the service has taken the message. */
  async addComplaint(description: string) {
    const isTaken = await this.feedbackModel.addComplaint(description)
    if (isTaken) this.fetch()
    return isTaken
  },

  render() {
    return { data: this.feedbackModel.getCurrentData() }
  },
})
export type AccountFeedbackController = InstanceType<typeof AccountFeedbackController>
