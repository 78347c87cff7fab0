import type { FormPicture } from '@/components/ui/PictureTiles'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { AutoSave } from '@/view/shared/AutoSave'
import type { LiveLesson } from '@/view/shared/liveLesson'
import { toImages, toPictures } from '../lessonPictures'
import { loadOwnLesson } from '../ownLesson'

/** The lesson that the screen's address names, while its teacher changes it. Every change is saved at once. */
export const liveLessonEditModel = Models.createClass({
  /** Absent until it has loaded. */
  teacherInfo: slot<LiveLesson | undefined>(),
  images: slot<readonly FormPicture[]>(),
  /** The last load was refused or never answered. */
  hasFailed: false,
  saver: slot<AutoSave>(),

  initialize() {
    this.images = []
    this.saver = new AutoSave(this, () => this.send())
  },

  async fetch() {
    const lesson = await loadOwnLesson(this, this.getSegment(2))
    this.hasFailed = !lesson
    this.teacherInfo = lesson
    this.images = toPictures(lesson?.images ?? [])
    this.change()
  },

  dataOnChange(changes: Partial<LiveLesson>) {
    if (!this.teacherInfo) return
    this.teacherInfo = { ...this.teacherInfo, ...changes }
    this.saver.save()
  },

  /** What has been picked is saved when it has been uploaded. */
  imagesOnChange(change: (held: readonly FormPicture[]) => readonly FormPicture[]) {
    const former = toImages(this.images)
    this.images = change(this.images)
    if (toImages(this.images).join() === former.join()) this.change()
    else this.saver.save()
  },

  async send() {
    if (!this.teacherInfo) return false
    const { educationCourseId, image, title, summary, educationDegreeId, card, beginTime, ...rest } = this.teacherInfo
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
