import type { FormPicture } from '@/components/ui/PictureTiles'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { message } from '@/core/util/message'
import { degreeModel } from '../degreeModel'
import { CreateLessonInfoView } from './CreateLessonInfoView'
import { findMissingInfo, type LiveLessonDraft } from './lessonDraft'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** The first step to a new live lesson: what it is about. */
export const CreateLessonInfoController = Controllers.createClass({
  models: { liveCreateLessonModel, degreeModel },

  initialize() {
    this.loadView(CreateLessonInfoView)
  },
  onShow() {
    this.degreeModel.fetch()
  },

  dataOnChange(changes: Partial<LiveLessonDraft>) {
    this.liveCreateLessonModel.dataOnChange(changes)
  },
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    this.liveCreateLessonModel.imagesOnChange(change)
  },

  /** The back button of the title bar gives the draft up. The phone's own keeps it. */
  async reset() {
    const { draft } = this.liveCreateLessonModel
    if (draft.isBegun() && !(await confirmLeaving('课程'))) return
    draft.reset()
    await page.back()
  },
  next() {
    const { seriesContentId } = this.liveCreateLessonModel
    const missing = findMissingInfo(this.liveCreateLessonModel.getLessonData())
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
