import { is } from 'immutable'
import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import type { FormPicture } from '@/components/ui/PictureTiles'
import { lasting } from '@/core/list/lasting'
import type { Owner } from '@/core/list/rows'
import { drafts } from '@/core/sending/useDraft'
import { rec } from '@/core/util/immutable'
import { uniqueNum } from '@/core/util/uniqueNum'
import { toImages, toPictures } from '../lessonPictures'

/** What a teacher has written of a new live lesson. */
export interface LiveLessonDraft {
  /** Of this draft: a form that shows another one is drawn anew. */
  key: string
  images: readonly FormPicture[]
  title: string
  summary: string
  /** 0 for none. */
  educationDegreeId: number
  /** The picture that introduces the teacher. */
  card: string
  /** As the service writes times. */
  beginTime: string
  /** Who may enter: see `EducationCourseLiveTypeEnum`. */
  liveType: number
  code: string
  /** As it was typed. */
  price: string
}

const createBlank = (): LiveLessonDraft => ({
  key: uniqueNum(),
  images: [],
  title: '',
  summary: '',
  educationDegreeId: 0,
  card: '',
  beginTime: '',
  liveType: EducationCourseLiveTypeEnum.PUBLIC,
  code: '',
  price: '',
})

/** A picture that the service doesn't have can't be sent by another run of the app. */
const withStoredImages = ({ images, ...draft }: LiveLessonDraft) => ({
  ...draft,
  images: toPictures(toImages(images)),
})

/** What the pages of all steps to a lesson share. It outlives them until it is published or given up. */
export class LessonDraft {
  readonly name: string
  private blank = createBlank()

  constructor(
    private owner: Owner,
    seriesId: string,
  ) {
    this.name = `live lesson ${seriesId}`
  }

  get() {
    return drafts.get(this.name, this.blank)
  }
  change(changes: Partial<LiveLessonDraft>) {
    const draft = this.get()
    const next = { ...draft, ...changes }
    if (is(rec(next), rec(draft))) return
    drafts.set(this.name, next, withStoredImages)
    this.owner.change()
  }
  /** The teacher would lose something with it. The last step is reached only with the others written. */
  isBegun() {
    const { images, title, summary, educationDegreeId, card, beginTime } = this.get()
    return images.length > 0 || [title, summary, educationDegreeId, card, beginTime].some(Boolean)
  }
  reset() {
    drafts.forget(this.name)
    this.blank = createBlank()
  }
}

/** Each series has a draft of its own, and so has the classroom, whose lessons belong to no series. */
export const openLessonDraft = lasting((owner, seriesId) => new LessonDraft(owner, seriesId))

/** What the first step still lacks, in words for the teacher. */
export function findMissingInfo({ images, title, summary, educationDegreeId }: LiveLessonDraft) {
  if (!toImages(images).length) return '请上传课程封面'
  if (!title.trim()) return '请输入课程名称'
  if (!summary.trim()) return '请输入课程描述'
  return educationDegreeId ? '' : '请选择大学级别'
}

/** What the second step still lacks. */
export function findMissingMode({ card, beginTime }: LiveLessonDraft) {
  if (!card) return '请上传老师介绍图片'
  return beginTime ? '' : '请输入开始时间'
}
