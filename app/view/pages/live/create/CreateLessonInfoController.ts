import type { FormPicture } from '@/components/ui/PictureTiles'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'
import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { degreeModel } from '../degreeModel'
import { CreateLessonInfoView } from './CreateLessonInfoView'
import { findMissingInfo, type LiveLessonDraft, lessonDraft } from './lessonDraft'
import { liveCreateLessonModel } from './liveCreateLessonModel'

/** The first step to a new live lesson: what it is about. */
export const CreateLessonInfoController = Controllers.createClass({
  models: { liveCreateLessonModel, degreeModel },

  initialize() {
    this.loadView(CreateLessonInfoView)
  },
  onCreate() {
    // The new lesson's page will take the place of all three steps.
    page.markCurrentRoute()
    this.dataOnChange({ educationCourseId: location.getQueryArgv('seriesContentId', this.__url) ?? '' })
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
    if (lessonDraft.isBegun() && !(await confirmLeaving('课程'))) return
    lessonDraft.reset()
    await page.back()
  },
  next() {
    const missing = findMissingInfo(lessonDraft.get())
    if (missing) message(missing)
    else page.go('/live/create/lesson/mode')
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
