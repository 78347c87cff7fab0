import type { FormPicture } from '@/components/ui/PictureTiles'
import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { oneAtATime } from '@/core/util/oneAtATime'
import { EducationCourseLiveFormEnum, EducationCourseLiveTypeEnum } from '@/view/shared/educationCodes'
import { toImages } from '../lessonPictures'
import { readPrice } from '../price'
import { findMissingInfo, findMissingMode, type LiveLessonDraft, lessonDraft } from './lessonDraft'

const { ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum

/** All steps share the draft: who has gone back meanwhile publishes it no second time. */
const publish = oneAtATime((lesson: object) => ask.post<number>('/course/addCourse', lesson))

/** The lesson that a teacher writes in three steps. */
export const liveCreateLessonModel = Models.createClass({
  getLessonData: lessonDraft.get,

  dataOnChange(changes: Partial<LiveLessonDraft>) {
    lessonDraft.change(changes)
    this.change()
  },
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    this.dataOnChange({ images: change(lessonDraft.get().images) })
  },

  /** Gives the id of the new lesson. Nothing when it isn't there, and the teacher has read why. */
  async createLesson() {
    const draft = lessonDraft.get()
    const { title, summary, educationDegreeId, card, beginTime, liveType, code, educationCourseId } = draft
    const isPaid = liveType === TOLL
    const hasCode = liveType === ENCRYPTION
    // The earlier steps have asked already, but a browser can be reloaded at the last one.
    const missing = findMissingInfo(draft) || findMissingMode(draft) || (hasCode && !code && '请输入密码')
    if (missing) return void message(missing)
    const price = isPaid ? readPrice(draft.price) : 0
    if (price === undefined) return

    const lessonId = await publish({
      images: toImages(draft.images),
      ...{ title, summary, educationDegreeId, degreeTitle: '', beginTime },
      liveForm: EducationCourseLiveFormEnum.SUBSECTION,
      ...{ liveType, card, price, code },
      ...(educationCourseId && { educationCourseId }),
    })
    if (lessonId) lessonDraft.reset()
    return lessonId
  },
})
export type liveCreateLessonModel = InstanceType<typeof liveCreateLessonModel>
