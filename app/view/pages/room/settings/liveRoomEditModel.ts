import type { Page } from '@/components/content/contentItem'
import { EducationCourseIsForbidEnum } from '@/components/content/educationCodes'
import { followRow } from '@/components/content/rowActions'
import { confirm } from '@/core/dialog/confirm'
import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { patchRow } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { LiveLesson } from '@/view/shared/liveLesson'

/** Who runs the room. */
export interface LiveMember {
  clientId: number
  image: string
  name: string
  /** 1 the main teacher. */
  unionId: number
}

/** What the lesson is shared with. */
export type LiveShareTag = Pick<LiveLesson, 'shareTitle' | 'shareDescription' | 'shareImage'>

const MOST_MEMBERS = 99
const { BANNED, NOT_SILENCE } = EducationCourseIsForbidEnum

/** The settings of the live room that the screen's address names. */
export const liveRoomEditModel = Models.createClass({
  educationCourseId: '',
  lesson: slot<LoadedRecord<LiveLesson & { members: LiveMember[] }>>(),

  initialize() {
    const educationCourseId = this.getSegment(2) ?? ''
    this.educationCourseId = educationCourseId
    this.lesson = new LoadedRecord(this, async (get) => {
      const [lesson, members] = await Promise.all([
        get<LiveLesson>('/course/get', { educationCourseId }),
        get<Page<LiveMember>>('/live/getMember', { educationCourseId, pageSize: MOST_MEMBERS, pageIndex: 0 }),
      ])
      return lesson && members && { ...lesson, members: members.data }
    })
    this.gag = oneAtATime(this.gag.bind(this))
  },

  fetch() {
    return this.lesson.fetch()
  },

  /** Mutes all students, or ends that. */
  async gag() {
    const { lesson, educationCourseId } = this
    const isDone = await withLoading(tell('/live/setGag', { educationCourseId }))
    // The service may have done it all the same, and another tap would end it.
    if (!isDone) return void this.fetch()
    const toggle = (isForbid: number) => (isForbid === BANNED ? NOT_SILENCE : BANNED)
    patchRow(lesson, educationCourseId, (held) => held.update('isForbid', toggle))
  },

  finishPlay() {
    confirm('确认结束该课程，不可回退操作？！', async () => {
      if (!(await withLoading(tell('/live/finishPlay', { educationCourseId: this.educationCourseId })))) return
      message('课程已结束')
      await this.fetch()
    })
  },

  /** Gives whether the service has taken it. */
  async finishShareTag(tag: LiveShareTag) {
    const { lesson, educationCourseId } = this
    if (!(await tell('/course/modShareTag', { educationCourseId, ...tag }))) return false
    patchRow(lesson, educationCourseId, (held) => held.merge(tag))
    return true
  },

  /** Follows the teacher, or ends that. */
  follow() {
    return followRow(this.lesson, this.educationCourseId, this.lesson.get().get('clientId'))
  },
})
export type liveRoomEditModel = InstanceType<typeof liveRoomEditModel>
