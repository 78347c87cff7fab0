import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import type { NavigationRoute } from '@/core/navigation/rootNavigator'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import { leaveForm } from '../publishDraft'
import { CreateLessonPermissionView } from './CreateLessonPermissionView'
import type { LiveLessonDraft } from './lessonDraft'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** How the routes of all three steps begin. */
const STEPS = 'live/create/lesson'

/** The last step to a new live lesson: who may enter. */
export const CreateLessonPermissionController = Controllers.createClass({
  models: { liveCreateLessonModel },

  initialize() {
    this.loadView(CreateLessonPermissionView)
  },

  dataOnChange(changes: Partial<LiveLessonDraft>) {
    this.liveCreateLessonModel.dataOnChange(changes)
  },

  async createLesson() {
    const lessonId = await withLoading(this.liveCreateLessonModel.createLesson())
    if (!lessonId) return
    message('发布成功')
    await leaveForm((route) => this.isStep(route), `/live/lesson/${lessonId}`)
  },
  /** Whether the screen is a step to this lesson: another series may have steps of its own open. */
  isStep({ name, params }: NavigationRoute) {
    const { seriesContentId } = this.liveCreateLessonModel
    return name.startsWith(STEPS) && location.getQueryArgv('seriesContentId', params?.url) === seriesContentId
  },

  render() {
    return { lessonData: this.liveCreateLessonModel.getLessonData() }
  },
})
export type CreateLessonPermissionController = InstanceType<typeof CreateLessonPermissionController>
