import { AppState, type NativeEventSubscription } from 'react-native'
import { dialog } from '@/core/dialog/dialog'
import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { shareSDK } from '@/core/share/shareSDK'
import { courseLink } from '@/view/shared/courseLink'
import { AssistanceActivityView } from './AssistanceActivityView'
import { universityActivityModel } from './universityActivityModel'

/** A course is free for whom so many friends help. */
const FRIENDS = 3

/** A free place in a course with the help of friends: who has helped, and the way to ask more. */
export const AssistanceActivityController = Controllers.createClass({
  models: { universityActivityModel },
  returning: slot<NativeEventSubscription>(),

  initialize() {
    this.loadView(AssistanceActivityView)
    // Friends may have helped while the user was in another app to ask them.
    this.returning = AppState.addEventListener('change', (state) => {
      if (state === 'active' && this.isOnTop()) this.fetch()
    })
  },
  onCreate() {
    this.universityActivityModel.fetchNotice()
    return this.fetch()
  },
  onResume() {
    this.fetch()
  },
  onDestroy() {
    this.returning.remove()
  },
  fetch() {
    return this.universityActivityModel.fetch()
  },

  openCourse() {
    const { data, contentId } = this.universityActivityModel
    page.go(courseLink({ educationCourseId: contentId, type: data?.courseType }, 'lessonSeries'))
  },
  /** Friends help on the web site. */
  share() {
    const { data, contentId, clientId } = this.universityActivityModel
    shareSDK.setConfig({
      link: withQuery('/university/assistanceActivity', { contentId, clientId }),
      title: data?.shareTitle || '中秋快到了，我想做蛋黄酥！快支持我一下！',
      desc: data?.shareSummary || '付费课程免费看，今天仅限100名',
      imgUrl: data?.courseImage,
    })
    dialog.openShare()
  },

  render() {
    const { data, notice, hasFailed } = this.universityActivityModel
    const friends = (data?.joinClient ?? []).slice(0, FRIENDS)
    return { data, notice, hasFailed, friends, missing: FRIENDS - friends.length }
  },
})
export type AssistanceActivityController = InstanceType<typeof AssistanceActivityController>
