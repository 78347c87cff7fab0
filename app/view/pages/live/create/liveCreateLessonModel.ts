import { EducationCourseLiveFormEnum, EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import type { FormPicture } from '@/components/ui/PictureTiles'
import { Models, slot } from '@/core/framework/createClass'
import { message } from '@/core/util/message'
import { toImages } from '../lessonPictures'
import { findOwn } from '../ownLesson'
import { readPrice } from '../price'
import { publishDraft } from '../publishDraft'
import {
  findMissingInfo,
  findMissingMode,
  type LessonDraft,
  type LiveLessonDraft,
  openLessonDraft,
} from './lessonDraft'

const { ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum

/** The lesson as the service wants it. Nothing when something is missing, and the teacher has read what. */
function toLesson(draft: LiveLessonDraft, educationCourseId: string | null) {
  const { title, summary, educationDegreeId, card, beginTime, liveType, code } = draft
  const isPaid = liveType === TOLL
  const hasCode = liveType === ENCRYPTION
  // The earlier steps have asked already, but a browser can be reloaded at the last one.
  const missing = findMissingInfo(draft) || findMissingMode(draft) || (hasCode && !code && '请输入密码')
  if (missing) return void message(missing)
  const price = isPaid ? readPrice(draft.price) : 0
  if (price === undefined) return
  return {
    images: toImages(draft.images),
    title,
    summary,
    educationDegreeId,
    degreeTitle: '',
    beginTime,
    liveForm: EducationCourseLiveFormEnum.SUBSECTION,
    liveType,
    card,
    price,
    code,
    ...(educationCourseId && { educationCourseId }),
  }
}

/** The lesson that a teacher writes in three steps. */
export const liveCreateLessonModel = Models.createClass({
  /** The series that the lesson will belong to, which the addresses of all steps name; null for none. */
  seriesContentId: slot<string | null>(),
  draft: slot<LessonDraft>(),

  initialize() {
    this.seriesContentId = this.getQueryArgv('seriesContentId')
    this.draft = openLessonDraft(this, this.seriesContentId ?? '')
  },
  getLessonData() {
    return this.draft.get()
  },

  dataOnChange(changes: Partial<LiveLessonDraft>) {
    this.draft.change(changes)
  },
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    this.draft.change({ images: change(this.draft.get().images) })
  },

  /** Gives the id of the new lesson. Nothing when it isn't there, and the teacher has read why. */
  createLesson() {
    const { draft } = this
    return publishDraft({
      name: draft.name,
      path: '/course/addCourse',
      get: () => draft.get(),
      forget: () => draft.reset(),
      toBody: (written) => toLesson(written, this.seriesContentId),
      find: (lesson) =>
        findOwn('course', ({ title, beginTime }) => title === lesson.title && beginTime === lesson.beginTime),
    })
  },
})
export type liveCreateLessonModel = InstanceType<typeof liveCreateLessonModel>
