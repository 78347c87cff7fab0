import { is } from 'immutable'
import { EducationCourseLiveTypeEnum } from '@/components/content/educationCodes'
import type { FormPicture } from '@/components/ui/MultiImageInput'
import type { ListOwner } from '@/core/list/rows'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { drafts } from '@/core/sending/useDraft'
import { createRecord } from '@/core/util/immutable'
import { uniqueNum } from '@/core/util/uniqueNum'
import { getUploadedUrls } from '../lessonPictures'

export interface LiveLessonDraft {
  /** Identifies this draft. It's the React key of the form, so that all inputs remount when the draft is reset. */
  key: string
  images: readonly FormPicture[]
  title: string
  summary: string
  /** Id of the lesson's level; 0 if none is selected. */
  educationDegreeId: number
  /** URL of a picture that introduces the teacher. */
  card: string
  /** Start time in the server's format, e.g. "2024-03-05 20:00:00". */
  beginTime: string
  /** Who can join the lesson: an `EducationCourseLiveTypeEnum`. */
  liveType: number
  /** The lesson's password. */
  code: string
  /** Price in yuan, as the teacher has typed it. */
  price: string
}

const createEmptyDraft = (): LiveLessonDraft => ({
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

/**
 * The draft of a new lesson, shared by the pages of all three steps. It's kept until the lesson is published or the
 * draft is discarded, even if the user closes these pages.
 */
export class LessonDraftStore {
  readonly name: string
  private emptyDraft = createEmptyDraft()

  constructor(
    private owner: ListOwner,
    seriesId: string,
  ) {
    this.name = `live lesson ${seriesId}`
  }

  get() {
    return drafts.get(this.name, this.emptyDraft)
  }
  change(changes: Partial<LiveLessonDraft>) {
    const draft = this.get()
    const next = { ...draft, ...changes }
    if (is(createRecord(next), createRecord(draft))) return
    drafts.set(this.name, next)
    this.owner.change()
  }
  /**
   * Whether the teacher has entered anything. The fields of the last step aren't checked: the teacher can only open
   * this step after filling in the earlier ones.
   */
  hasInput() {
    const { images, title, summary, educationDegreeId, card, beginTime } = this.get()
    return images.length > 0 || [title, summary, educationDegreeId, card, beginTime].some(Boolean)
  }
  reset() {
    drafts.discard(this.name)
    this.emptyDraft = createEmptyDraft()
  }
}

/** If `seriesId` is empty, returns the draft for lessons without a series. */
export const getLessonDraftStore = createSharedStateGetter((owner, seriesId) => new LessonDraftStore(owner, seriesId))

export function getInfoStepError({ images, title, summary, educationDegreeId }: LiveLessonDraft) {
  if (!getUploadedUrls(images).length) return '请上传课程封面'
  if (!title.trim()) return '请输入课程名称'
  if (!summary.trim()) return '请输入课程描述'
  return educationDegreeId ? '' : '请选择大学级别'
}

export function getModeStepError({ card, beginTime }: LiveLessonDraft) {
  if (!card) return '请上传老师介绍图片'
  return beginTime ? '' : '请输入开始时间'
}
