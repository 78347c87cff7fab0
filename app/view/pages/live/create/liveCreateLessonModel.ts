import { EducationCourseLiveFormEnum, EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import type { FormPicture } from '@/components/ui/PictureTiles'
import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/sending/sendOnce'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { message } from '@/core/util/message'
import { oneAtATime } from '@/core/util/oneAtATime'
import { toImages } from '../lessonPictures'
import { findOwn } from '../ownLesson'
import { readPrice } from '../price'
import { findMissingInfo, findMissingMode, type LiveLessonDraft, lessonDraft } from './lessonDraft'

const { ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum

/** The lesson as the service wants it. Nothing when something is missing, and the teacher has read what. */
function toLesson(draft: LiveLessonDraft) {
  const { title, summary, educationDegreeId, card, beginTime, liveType, code, educationCourseId } = draft
  const isPaid = liveType === TOLL
  const hasCode = liveType === ENCRYPTION
  // The earlier steps have asked already, but a browser can be reloaded at the last one.
  const missing = findMissingInfo(draft) || findMissingMode(draft) || (hasCode && !code && '请输入密码')
  if (missing) return void message(missing)
  const price = isPaid ? readPrice(draft.price) : 0
  if (price === undefined) return
  return {
    images: toImages(draft.images),
    ...{ title, summary, educationDegreeId, degreeTitle: '', beginTime },
    liveForm: EducationCourseLiveFormEnum.SUBSECTION,
    ...{ liveType, card, price, code },
    ...(educationCourseId && { educationCourseId }),
  }
}

type Lesson = NonNullable<ReturnType<typeof toLesson>>

const revise = (lesson: Lesson, educationCourseId: number) => tell('/course/mod', { ...lesson, educationCourseId })

/** All steps share the draft: who has gone back meanwhile publishes it no second time. */
const publish = oneAtATime(async (lesson: Lesson) => {
  const sent = await sendOnce('live lesson', {
    words: lesson,
    send: () => http.post<number>('/course/addCourse', lesson),
    find: findOwn('course', ({ title, beginTime }) => title === lesson.title && beginTime === lesson.beginTime),
    revise: (educationCourseId) => revise(lesson, educationCourseId),
  })
  return sent?.data
})

/** Who has gone back meanwhile may have written on: that belongs to the lesson, too. Gives whether it has everything. */
async function saveRest(published: LiveLessonDraft, lessonId: number) {
  let saved = published
  while (lessonDraft.get() !== saved) {
    saved = lessonDraft.get()
    const lesson = toLesson(saved)
    if (!lesson || !(await revise(lesson, lessonId))) return false
  }
  return true
}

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
    const lesson = toLesson(draft)
    const lessonId = lesson && (await publish(lesson))
    if (!lessonId) return
    if (await saveRest(draft, lessonId)) lessonDraft.reset()
    appEventBus.trigger(appEvents.PUBLISH_LIVE_LESSON)
    return lessonId
  },
})
export type liveCreateLessonModel = InstanceType<typeof liveCreateLessonModel>
