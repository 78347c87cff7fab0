import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { message } from '@/core/util/message'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { lessonModel } from '@/view/shared/lessonModel'
import { DishEditView } from './DishEditView'

/** Hands in homework for the course that the screen's address names. */
export const DishEditController = Controllers.createClass({
  uses: [asksBeforeLeaving('作业')],
  models: { dishEditModel, lessonModel },

  initialize() {
    this.loadView(DishEditView)
  },

  /** Gives whether the homework is handed in: else the user has read why, and can try again. */
  async confirm(introduce: string, image: string[]) {
    const { courseId } = this.lessonModel
    const homework = { introduce, image, educationCourseId: Number(courseId) }
    if (!(await this.post(this.dishEditModel.publishDishToCourse(homework)))) return false
    message('已发布成功')
    appEventBus.trigger(appEvents.PUBLISH_LESSON_DISH)
    // Who hands in for the first time also rates the course.
    const isFirst = await this.lessonModel.isFirstScore()
    if (this.isOnTop()) {
      if (isFirst) await page.replaceCurrent(`/lessonRate?contentId=${courseId}`)
      else page.back(1)
    }
    return true
  },

  render() {
    return { contentId: this.lessonModel.courseId }
  },
})
export type DishEditController = InstanceType<typeof DishEditController>
