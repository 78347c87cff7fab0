import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import { replaceFormScreens } from '../replaceFormScreens'
import { CreateLessonPermissionView } from './CreateLessonPermissionView'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** Start of the routes of all three pages for creating a live lesson. */
const STEP_ROUTE_PREFIX = 'live/create/lesson'

/** The last step of creating a live lesson: who can join it. */
export const CreateLessonPermissionController = Controllers.createClass({
  models: { liveCreateLessonModel },
  passes: { liveCreateLessonModel: ['dataOnChange'] },

  initialize() {
    this.loadView(CreateLessonPermissionView)
  },

  async createLesson() {
    const lessonId = await withLoading(this.liveCreateLessonModel.createLesson())
    if (!lessonId) return
    message('发布成功')
    await replaceFormScreens((route) => this.isStep(route), `/live/lesson/${lessonId}`)
  },
  /**
   * Whether the screen is one of the three pages of this form. The form may also be open for a new lesson in another
   * series: those screens have to stay open.
   */
  isStep({ name, params }: NavigationRoute) {
    const { seriesContentId } = this.liveCreateLessonModel
    return (
      name.startsWith(STEP_ROUTE_PREFIX) && location.getQueryArgv('seriesContentId', params?.url) === seriesContentId
    )
  },

  render() {
    return { lessonData: this.liveCreateLessonModel.getLessonData() }
  },
})
export type CreateLessonPermissionController = InstanceType<typeof CreateLessonPermissionController>
