import { List } from 'immutable'
import { getCourseLink } from '@/components/content/getCourseLink'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { withQuery } from '@/core/router/url'
import { shareSDK } from '@/core/share/shareSDK'
import { AssistanceActivityView } from './AssistanceActivityView'
import { universityActivityModel } from './universityActivityModel'

/** Number of friends who have to help before the user gets the course for free. */
const REQUIRED_FRIEND_COUNT = 3

/**
 * The page of a promotion: a user gets a paid course for free if enough friends help. It shows the friends who have
 * helped so far, and a button to ask others.
 */
export const AssistanceActivityController = Controllers.createClass({
  models: { universityActivityModel },
  /** Reload when the user returns from another app, such as WeChat: friends may have helped in the meantime. */
  reloadsOnReturn: true,

  initialize() {
    this.loadView(withLoadingPage(AssistanceActivityView, ({ data }) => !data.isEmpty(), 'Panquo学堂'))
  },
  onCreate() {
    this.universityActivityModel.fetchNotice()
  },
  onShow() {
    this.universityActivityModel.fetch()
  },

  openCourse() {
    const { activity, contentId } = this.universityActivityModel
    const type = activity.get().get('courseType')
    page.go(getCourseLink({ educationCourseId: contentId, type }, 'lessonSeries'))
  },
  /** Opens the share panel with a link to the promotion's page on the website, where friends can help. */
  share() {
    const { activity, contentId, clientId } = this.universityActivityModel
    const data = activity.get()
    shareSDK.setConfig({
      link: withQuery('/university/assistanceActivity', { contentId, clientId }),
      title: data.get('shareTitle') || '中秋快到了，我想做蛋黄酥！快支持我一下！',
      desc: data.get('shareSummary') || '付费课程免费看，今天仅限100名',
      imgUrl: data.get('courseImage'),
    })
    dialog.openShare()
  },

  render() {
    const { activity, notice } = this.universityActivityModel
    const data = activity.get()
    const friends = (data.get('joinClient') ?? List()).take(REQUIRED_FRIEND_COUNT)
    return {
      data,
      notice,
      loading: activity.loading,
      friends,
      missingFriendCount: REQUIRED_FRIEND_COUNT - friends.size,
    }
  },
})
export type AssistanceActivityController = InstanceType<typeof AssistanceActivityController>
