import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { message } from '@/core/util/message'
import { createConfirmLeavingMixin } from '@/view/shared/createConfirmLeavingMixin'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { lessonModel } from '@/view/shared/lessonModel'
import { DishEditView } from './DishEditView'

/** The form to post homework for the course whose id is in the page's URL. */
export const DishEditController = Controllers.createClass({
  uses: [createConfirmLeavingMixin('作业')],
  models: { dishEditModel, lessonModel },

  initialize() {
    this.loadView(DishEditView)
  },

  /** If posting fails, shows an error message and resolves to false. */
  async confirm(introduce: string, image: string[]) {
    const { courseId } = this.lessonModel
    const homework = { introduce, image, educationCourseId: Number(courseId) }
    if (!(await this.post(this.dishEditModel.publishDishToCourse(homework)))) return false
    message('已发布成功')
    appEventBus.trigger(appEvents.PUBLISH_LESSON_DISH)
    // If the user hasn't rated the course yet, open the rating form next.
    const isFirst = await this.lessonModel.isFirstScore()
    await this.leaveAfterPost(() => (isFirst ? page.replaceCurrent(`/lessonRate?contentId=${courseId}`) : page.back(1)))
    return true
  },

  render() {
    return { contentId: this.lessonModel.courseId }
  },
})
export type DishEditController = InstanceType<typeof DishEditController>
