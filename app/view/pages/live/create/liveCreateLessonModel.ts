import { EducationCourseLiveFormEnum, EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import type { FormPicture } from '@/components/ui/PictureTiles'
import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/http/sendOnce'
import { oneAtATime } from '@/core/util/oneAtATime'
import { toImages } from '../lessonPictures'
import { findOwn } from '../ownLesson'
import { readPrice } from '../price'
import { findMissingInfo, findMissingMode, type LiveLessonDraft, lessonDraft } from './lessonDraft'

const { ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum

/** All steps share the draft: who has gone back meanwhile publishes it no second time. */
const publish = oneAtATime(async (lesson: { title: string; beginTime: string }) => {
  const sent = await sendOnce('live lesson', {
    words: lesson,
    send: () => http.post<number>('/course/addCourse', lesson),
    find: findOwn('course', ({ title, beginTime }) => title === lesson.title && beginTime === lesson.beginTime),
    revise: (educationCourseId) => tell('/course/mod', { ...lesson, educationCourseId }),
  })
  return sent?.data
})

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

    const lesson = {
      images: toImages(draft.images),
      ...{ title, summary, educationDegreeId, degreeTitle: '', beginTime },
      liveForm: EducationCourseLiveFormEnum.SUBSECTION,
      ...{ liveType, card, price, code },
      ...(educationCourseId && { educationCourseId }),
    }
    const lessonId = await publish(lesson)
    if (lessonId) lessonDraft.reset()
    return lessonId
  },
})
export type liveCreateLessonModel = InstanceType<typeof liveCreateLessonModel>
