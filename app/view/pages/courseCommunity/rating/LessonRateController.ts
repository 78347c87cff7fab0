import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { lessonModel } from '@/view/shared/lessonModel'
import { LessonRateView } from './LessonRateView'

/** The form to rate the course whose id is in the page's URL. */
export const LessonRateController = Controllers.createClass({
  models: { lessonModel },

  initialize() {
    this.loadView(LessonRateView)
  },

  async rate(scoreGrade: number, evaluateContent: string) {
    if (!(await this.lessonModel.rateCourse(scoreGrade, evaluateContent))) return false
    message('评论成功')
    if (this.isOnTop()) page.back()
    return true
  },

  render() {
    return { contentId: this.lessonModel.courseId }
  },
})
export type LessonRateController = InstanceType<typeof LessonRateController>
