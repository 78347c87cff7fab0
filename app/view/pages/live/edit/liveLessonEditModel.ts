import type { FormPicture } from '@/components/ui/PictureTiles'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { AutoSave } from '@/view/shared/AutoSave'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { toImages, toPictures } from '../lessonPictures'
import { loadOwnLesson } from '../ownLesson'

/** What a teacher changes about a lesson beside its pictures. */
export type LessonChanges = Partial<
  Pick<LiveLesson, 'title' | 'summary' | 'code' | 'price' | 'beginTime' | 'card' | 'educationDegreeId' | 'degreeTitle'>
>

/** The lesson that the screen's address names, while its teacher changes it. Every change is saved at once. */
export const liveLessonEditModel = Models.createClass({
  teacherInfo: slot<LoadedRecord<LiveLesson>>(),
  images: slot<readonly FormPicture[]>(),
  saver: slot<AutoSave>(),

  initialize() {
    this.images = []
    this.saver = new AutoSave(this, () => this.send())
    this.teacherInfo = new LoadedRecord(this, async (get) => {
      const lesson = await loadOwnLesson(get, this.getSegment(2), this)
      this.images = toPictures(lesson?.images ?? [])
      return lesson
    })
  },

  fetch() {
    return this.teacherInfo.fetch()
  },

  dataOnChange(changes: LessonChanges) {
    this.teacherInfo.set(this.teacherInfo.get().merge(changes))
    this.saver.save()
  },

  /** What has been picked is saved when it has been uploaded. */
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    const former = toImages(this.images)
    this.images = change(this.images)
    if (toImages(this.images).join() === former.join()) this.change()
    else this.saver.save()
  },

  send() {
    const lesson = this.teacherInfo.get().toJS() as LiveLesson
    const { educationCourseId, image, title, summary, educationDegreeId, card, beginTime, ...rest } = lesson
    const { liveForm, liveType, code, price, forPeople, kitchenware, material, cardSummary, originPrice } = rest
    return tell('/course/mod', {
      educationCourseId,
      images: toImages(this.images),
      ...{ image, title, summary, educationDegreeId, card, beginTime, liveForm, liveType, code, price },
      ...{ forPeople, kitchenware, material, cardSummary, originPrice, description: rest.description },
    })
  },
})
export type liveLessonEditModel = InstanceType<typeof liveLessonEditModel>
