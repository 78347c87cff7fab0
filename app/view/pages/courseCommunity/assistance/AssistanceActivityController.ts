import { dialog } from '@/core/dialog/dialog'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { shareSDK } from '@/core/share/shareSDK'
import { EducationCourseTypeEnum } from '@/view/shared/educationCodes'
import { AssistanceActivityView } from './AssistanceActivityView'
import { universityActivityModel } from './universityActivityModel'

/** A course is free for whom so many friends help. */
const FRIENDS = 3

/** A free place in a course with the help of friends: who has helped, and the way to ask more. */
export const AssistanceActivityController = Controllers.createClass({
  models: { universityActivityModel },

  initialize() {
    this.loadView(AssistanceActivityView)
  },
  onCreate() {
    this.universityActivityModel.fetchNotice()
    return this.fetch()
  },
  /** Friends may have helped while the user was in another app to ask them. */
  onResume() {
    this.fetch()
  },
  fetch() {
    return this.universityActivityModel.fetch()
  },

  openCourse() {
    const { data, contentId } = this.universityActivityModel
    const isSeries = data?.courseType === EducationCourseTypeEnum.SERIES
    page.go(withQuery(isSeries ? '/lessonSeries' : '/lesson', { contentId }))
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
    return { data, notice, hasFailed, missing: Math.max(0, FRIENDS - (data?.joinClient.length ?? 0)) }
  },
})
export type AssistanceActivityController = InstanceType<typeof AssistanceActivityController>
