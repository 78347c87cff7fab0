import type { FormPicture } from '@/components/ui/PictureTiles'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { AutoSave } from '@/view/shared/AutoSave'
import { type FormChange, FormDraft } from '@/view/shared/FormDraft'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { toImages, toPictures } from '../lessonPictures'
import { loadOwnLesson } from '../ownLesson'
import { showLessonTitle } from '../showLessonTitle'

/** What a teacher changes about a lesson beside its pictures. */
export type LessonChanges = Partial<
  Pick<LiveLesson, 'title' | 'summary' | 'code' | 'price' | 'beginTime' | 'card' | 'educationDegreeId' | 'degreeTitle'>
>

/** What the phone keeps until the service has it: no password. */
function toWritten(lesson: Immutable<LiveLesson>) {
  const { title, summary, price, beginTime, card, educationDegreeId, degreeTitle, images } = lesson.toJS() as LiveLesson
  return { title, summary, price, beginTime, card, educationDegreeId, degreeTitle, images }
}

/** The lesson that the screen's address names, while its teacher changes it. Every change is saved at once. */
export const liveLessonEditModel = Models.createClass({
  teacherInfo: slot<LoadedRecord<LiveLesson>>(),
  images: slot<readonly FormPicture[]>(),
  draft: slot<FormDraft<LiveLesson>>(),
  saver: slot<AutoSave<LiveLesson>>(),

  initialize() {
    this.images = []
    this.teacherInfo = new LoadedRecord(this, async (get) => {
      const lesson = await this.saver.load(() => loadOwnLesson(get, this.getSegment(2), this))
      if (!lesson) return
      this.images = toPictures(lesson.images ?? [])
      return lesson
    })
    this.draft = new FormDraft<LiveLesson>(`lesson ${this.getSegment(2)}`, this.teacherInfo, toWritten)
    this.saver = new AutoSave(this, this.draft, () => this.send())
  },

  fetch() {
    return this.teacherInfo.fetch()
  },

  /** What is still being typed (`isDone` is false) is only kept on the phone. */
  dataOnChange(changes: LessonChanges, isDone = true) {
    this.edit((lesson) => lesson.merge(changes), isDone)
  },

  edit(change: FormChange<LiveLesson>, isDone = true) {
    if (!isDone) return this.draft.keep(change)
    this.teacherInfo.set(change(this.teacherInfo.get()))
    this.saver.save()
  },

  /** What has been picked is saved when it has been uploaded. */
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    const former = toImages(this.images)
    this.images = change(this.images)
    const images = toImages(this.images)
    if (images.join() === former.join()) this.change()
    else this.edit((lesson) => lesson.set('images', toImmutable(images)))
  },

  async send() {
    const lesson = this.teacherInfo.get().toJS() as LiveLesson
    const { educationCourseId, image, title, summary, educationDegreeId, card, beginTime, ...rest } = lesson
    const { liveForm, liveType, code, price, forPeople, kitchenware, material, cardSummary, originPrice } = rest
    const isSaved = await tell('/course/mod', {
      educationCourseId,
      images: toImages(this.images),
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
    // The teacher may have typed on meanwhile, or given that up.
    const shown = this.saver.getUnsaved() ? this.teacherInfo.get().get('title') : title
    if (isSaved) showLessonTitle(educationCourseId, shown)
    return isSaved
  },
})
export type liveLessonEditModel = InstanceType<typeof liveLessonEditModel>
