import type { FormPicture } from '@/components/ui/MultiImageInput'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { AutoSave } from '@/view/shared/AutoSave'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { getUploadedUrls, toFormPictures } from '../lessonPictures'
import { loadOwnLesson } from '../ownLesson'
import { updateDisplayedTitle } from '../updateDisplayedTitle'

/** The fields of a lesson that its teacher can edit, except the cover pictures. */
export type LessonChanges = Partial<
  Pick<LiveLesson, 'title' | 'summary' | 'code' | 'price' | 'beginTime' | 'card' | 'educationDegreeId' | 'degreeTitle'>
>

/** Returns the fields that are stored on the phone until the server has saved them. The password is left out. */
function toDraftFields(lesson: Immutable<LiveLesson>) {
  const { title, summary, price, beginTime, card, educationDegreeId, degreeTitle, images } = lesson.toJS() as LiveLesson
  return { title, summary, price, beginTime, card, educationDegreeId, degreeTitle, images }
}

/** The form for the live lesson whose id is in the screen's URL. Each change is saved immediately. */
export const liveLessonEditModel = Models.createClass({
  /** The lesson that is being edited. Despite its name, this isn't about the teacher. */
  teacherInfo: declareField<LoadedRecord<LiveLesson>>(),
  images: declareField<readonly FormPicture[]>(),
  saver: declareField<AutoSave>(),

  initialize() {
    this.images = []
    this.teacherInfo = new LoadedRecord(this, async (get) => {
      const lesson = await this.saver.load(() => loadOwnLesson(get, this.getSegment(2), this))
      if (!lesson) return
      this.images = toFormPictures(lesson.images ?? [])
      return lesson
    })
    this.saver = new AutoSave(this, {
      name: `lesson ${this.getSegment(2)}`,
      getFields: () => toDraftFields(this.teacherInfo.get()),
      send: () => this.send(),
    })
  },

  fetch() {
    return this.teacherInfo.fetch()
  },

  dataOnChange(changes: LessonChanges) {
    this.setAndSave(this.teacherInfo.get().merge(changes))
  },

  setAndSave(lesson: Immutable<LiveLesson>) {
    this.teacherInfo.set(lesson)
    this.saver.save()
  },

  /** New pictures are saved with the lesson once they're uploaded. */
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    const former = getUploadedUrls(this.images)
    this.images = change(this.images)
    const images = getUploadedUrls(this.images)
    if (images.join() === former.join()) this.change()
    else this.setAndSave(this.teacherInfo.get().set('images', toImmutable(images)))
  },

  async send() {
    const lesson = this.teacherInfo.get().toJS() as LiveLesson
    const { educationCourseId, image, title, summary, educationDegreeId, card, beginTime, ...rest } = lesson
    const { liveForm, liveType, code, price, forPeople, kitchenware, material, cardSummary, originPrice } = rest
    const isSaved = await sendToServer('/course/mod', {
      educationCourseId,
      images: getUploadedUrls(this.images),
      image,
      title,
      summary,
      educationDegreeId,
      card,
      beginTime,
      liveForm,
      liveType,
      code,
      price,
      forPeople,
      kitchenware,
      material,
      cardSummary,
      originPrice,
      description: rest.description,
    })
    // `updateDisplayedTitle` also changes the title in this form. If there are unsaved changes, pass the current title:
    // the teacher may have edited it since the request was sent, and that would be overwritten.
    const currentTitle = this.saver.describeUnsaved() ? this.teacherInfo.get().get('title') : title
    if (isSaved) updateDisplayedTitle(educationCourseId, currentTitle)
    return isSaved
  },
})
export type liveLessonEditModel = InstanceType<typeof liveLessonEditModel>
