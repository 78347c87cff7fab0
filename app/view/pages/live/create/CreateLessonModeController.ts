import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { format, SERVER_TIME } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { serviceTime } from '@/core/util/serviceTime'
import { asksBeforeLeaving } from '@/view/shared/asksBeforeLeaving'
import { CreateLessonModeView } from './CreateLessonModeView'
import { findMissingMode, type LiveLessonDraft } from './lessonDraft'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** The second step to a new live lesson: when it begins and how it is taught. */
export const CreateLessonModeController = Controllers.createClass({
  uses: [asksBeforeLeaving('图片', '上传')],
  models: { liveCreateLessonModel },

  initialize() {
    this.loadView(CreateLessonModeView)
  },

  dataOnChange(changes: Partial<LiveLessonDraft>) {
    this.liveCreateLessonModel.dataOnChange(changes)
  },
  next() {
    const { seriesContentId } = this.liveCreateLessonModel
    const draft = this.liveCreateLessonModel.getLessonData()
    const missing = findMissingMode(draft)
    if (missing) message(missing)
    else if (draft.beginTime <= format(new Date(serviceTime()), SERVER_TIME)) message('请输入往后的开始时间')
    else page.go(withQuery('/live/create/lesson/permission', { seriesContentId }))
  },

  render() {
    return { lessonData: this.liveCreateLessonModel.getLessonData() }
  },
})
export type CreateLessonModeController = InstanceType<typeof CreateLessonModeController>
