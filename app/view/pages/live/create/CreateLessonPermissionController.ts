import { Controllers } from '@/core/framework/createClass'
import { withLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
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
    // The teacher may have gone back a step meanwhile.
    const isInFlow = page.getCurrentRoutes().at(-1)?.name.startsWith(STEPS)
    if (isInFlow) page.replaceMark(`/live/lesson/${lessonId}`)
    else page.closeAll(STEPS)
  },

  render() {
    return { lessonData: this.liveCreateLessonModel.getLessonData() }
  },
})
export type CreateLessonPermissionController = InstanceType<typeof CreateLessonPermissionController>
