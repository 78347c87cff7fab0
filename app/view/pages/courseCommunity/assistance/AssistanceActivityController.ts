import { List } from 'immutable'
import { AppState, type NativeEventSubscription } from 'react-native'
import { courseLink } from '@/components/content/courseLink'
import { whenLoaded } from '@/components/ui/Loading'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { dialog } from '@/core/panel/dialog'
import { withQuery } from '@/core/router/url'
import { shareSDK } from '@/core/share/shareSDK'
import { AssistanceActivityView } from './AssistanceActivityView'
import { universityActivityModel } from './universityActivityModel'

/** A course is free for whom so many friends help. */
const FRIENDS = 3

/** A free place in a course with the help of friends: who has helped, and the way to ask more. */
export const AssistanceActivityController = Controllers.createClass({
  models: { universityActivityModel },
  returning: slot<NativeEventSubscription>(),

  initialize() {
    this.loadView(whenLoaded(AssistanceActivityView, ({ data }) => !data.isEmpty(), 'Panquo学堂'))
    // Friends may have helped while the user was in another app to ask them.
    this.returning = AppState.addEventListener('change', (state) => {
      if (state === 'active' && this.isOnTop()) this.universityActivityModel.fetch()
    })
  },
  onCreate() {
    this.universityActivityModel.fetchNotice()
  },
  onShow() {
    this.universityActivityModel.fetch()
  },
  onDestroy() {
    this.returning.remove()
  },

  openCourse() {
    const { activity, contentId } = this.universityActivityModel
    const type = activity.get().get('courseType')
    page.go(courseLink({ educationCourseId: contentId, type }, 'lessonSeries'))
  },
  /** Friends help on the web site. */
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
    const friends = (data.get('joinClient') ?? List()).take(FRIENDS)
    return { data, notice, loading: activity.loading, friends, missing: FRIENDS - friends.size }
  },
})
export type AssistanceActivityController = InstanceType<typeof AssistanceActivityController>
