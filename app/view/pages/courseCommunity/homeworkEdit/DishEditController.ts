import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { message } from '@/core/util/message'
import { dishEditModel } from '@/view/shared/dishEditModel'
import { lessonModel } from '@/view/shared/lessonModel'
import { DishEditView } from './DishEditView'

/** The form to post homework for the course whose id is in the page's URL. */
export const DishEditController = Controllers.createClass({
  models: { dishEditModel, lessonModel },

  initialize() {
    this.loadView(DishEditView)
  },

  /** If posting fails, shows an error message and resolves to false. */
  async confirm(introduce: string, image: string[]) {
    const { courseId } = this.lessonModel
    const homework = { introduce, image, educationCourseId: Number(courseId) }
    if (!(await this.dishEditModel.publishDishToCourse(homework))) return false
    message('已发布成功')
    appEventBus.trigger(appEvents.PUBLISH_LESSON_DISH)
    // Don't wait for this, so that the draft is discarded at once and can't be posted again.
    withLoading(this.close())
    return true
  },

  /** Goes back, or opens the rating form if the user hasn't rated the course yet. */
  async close() {
    const isFirst = await this.lessonModel.isFirstScore()
    if (!this.isOnTop()) return
    await (isFirst ? page.replaceCurrent(`/lessonRate?contentId=${this.lessonModel.courseId}`) : page.back(1))
  },

  render() {
    return { contentId: this.lessonModel.courseId }
  },
})
export type DishEditController = InstanceType<typeof DishEditController>
