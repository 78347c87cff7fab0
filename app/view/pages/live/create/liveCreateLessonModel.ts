import { EducationCourseLiveFormEnum, EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import type { FormPicture } from '@/components/ui/MultiImageInput'
import { declareField, Models } from '@/core/framework/createClass'
import { message } from '@/core/util/message'
import { getUploadedUrls } from '../lessonPictures'
import { parsePrice } from '../price'
import { publishLesson } from '../publishLesson'
import {
  getInfoStepError,
  getLessonDraftStore,
  getModeStepError,
  type LessonDraftStore,
  type LiveLessonDraft,
} from './lessonDraft'

const { ENCRYPTION, TOLL } = EducationCourseLiveTypeEnum

function toRequestBody(draft: LiveLessonDraft, educationCourseId: string | null) {
  const { title, summary, educationDegreeId, card, beginTime, liveType, code } = draft
  const isPaid = liveType === TOLL
  const needsPassword = liveType === ENCRYPTION
  // The earlier steps have already checked these fields, but a browser can open the last step directly.
  const missing = getInfoStepError(draft) || getModeStepError(draft) || (needsPassword && !code && '请输入密码')
  if (missing) return void message(missing)
  const price = isPaid ? parsePrice(draft.price) : 0
  if (price === undefined) return
  return {
    images: getUploadedUrls(draft.images),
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

/** The form for a new live lesson. It has three pages, which share one draft. */
export const liveCreateLessonModel = Models.createClass({
  /** Id of the series that the lesson will belong to, from the screen's URL; null if there is none. */
  seriesContentId: declareField<string | null>(),
  draft: declareField<LessonDraftStore>(),

  initialize() {
    this.seriesContentId = this.getQueryArgv('seriesContentId')
    this.draft = getLessonDraftStore(this, this.seriesContentId ?? '')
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

  /** Publishes the lesson and resolves to its id. */
  async createLesson() {
    const draft = this.draft.get()
    const lesson = toRequestBody(draft, this.seriesContentId)
    const lessonId = lesson && (await publishLesson('/course/addCourse', lesson))
    // Keep the draft if the teacher has changed it in the meantime.
    if (lessonId && this.draft.get() === draft) this.draft.reset()
    return lessonId
  },
})
export type liveCreateLessonModel = InstanceType<typeof liveCreateLessonModel>
