import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { format, SERVER_TIME_FORMAT } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { getServerTime } from '@/core/util/serverTime'
import { pendingPicturesMixin } from '@/view/shared/pendingPicturesMixin'
import { CreateLessonModeView } from './CreateLessonModeView'
import { getModeStepError } from './lessonDraft'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** The second step of creating a live lesson: when it starts and how it's taught. */
export const CreateLessonModeController = Controllers.createClass({
  uses: [pendingPicturesMixin],
  models: { liveCreateLessonModel },
  passes: { liveCreateLessonModel: ['dataOnChange'] },

  initialize() {
    this.loadView(CreateLessonModeView)
  },

  next() {
    const { seriesContentId } = this.liveCreateLessonModel
    const draft = this.liveCreateLessonModel.getLessonData()
    const missing = getModeStepError(draft)
    if (missing) message(missing)
    else if (draft.beginTime <= format(new Date(getServerTime()), SERVER_TIME_FORMAT)) message('请输入往后的开始时间')
    else page.go(withQuery('/live/create/lesson/permission', { seriesContentId }))
  },

  render() {
    return { lessonData: this.liveCreateLessonModel.getLessonData() }
  },
})
export type CreateLessonModeController = InstanceType<typeof CreateLessonModeController>
