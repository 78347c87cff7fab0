import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { message } from '@/core/util/message'
import { degreeModel } from '../degreeModel'
import { CreateLessonInfoView } from './CreateLessonInfoView'
import { getInfoStepError } from './lessonDraft'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** The first step of creating a live lesson: its pictures, title, description and level. */
export const CreateLessonInfoController = Controllers.createClass({
  models: { liveCreateLessonModel, degreeModel },
  passes: { liveCreateLessonModel: ['dataOnChange', 'imagesOnChange'] },

  initialize() {
    this.loadView(CreateLessonInfoView)
  },
  onShow() {
    this.degreeModel.fetch()
  },

  /**
   * Called by the back button in the title bar: discards the draft, after a confirmation. The phone's own back button
   * keeps the draft.
   */
  async reset() {
    const { draft } = this.liveCreateLessonModel
    if (draft.hasInput() && !(await confirmLeaving('课程'))) return
    draft.reset()
    await page.back()
  },
  next() {
    const { seriesContentId } = this.liveCreateLessonModel
    const missing = getInfoStepError(this.liveCreateLessonModel.getLessonData())
    if (missing) message(missing)
    else page.go(withQuery('/live/create/lesson/mode', { seriesContentId }))
  },

  render() {
    return {
      lessonData: this.liveCreateLessonModel.getLessonData(),
      degreeData: this.degreeModel.get().get('degreeData'),
      loading: this.degreeModel.loading,
    }
  },
})
export type CreateLessonInfoController = InstanceType<typeof CreateLessonInfoController>
