import type { Page } from '@/components/content/contentItem'
import { EducationCourseIsForbidEnum } from '@/components/content/educationCodes'
import { followRow } from '@/components/content/rowActions'
import { confirm } from '@/core/dialog/confirm'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { recordIn } from '@/core/list/rows'
import { type Immutable, toImmutable } from '@/core/util/immutable'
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

type Lesson = Immutable<LiveLesson & { key: number }>

const MOST_MEMBERS = 99
const { BANNED, NOT_SILENCE } = EducationCourseIsForbidEnum

/** The settings of the live room that the screen's address names. */
export const liveRoomEditModel = Models.createClass({
  educationCourseId: '',
  /** Absent until it has loaded. */
  lesson: slot<Lesson | undefined>(),
  members: slot<Immutable<LiveMember[]> | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,

  initialize() {
    this.educationCourseId = this.getSegment(2) ?? ''
    this.gag = oneAtATime(this.gag.bind(this))
  },

  async fetch() {
    const { educationCourseId } = this
    const [lesson, members] = await Promise.all([
      ask<LiveLesson>('/course/get', { educationCourseId }),
      ask<Page<LiveMember>>('/live/getMember', { educationCourseId, pageSize: MOST_MEMBERS, pageIndex: 0 }),
    ])
    this.hasFailed = !lesson || !members
    if (lesson) this.lesson = toImmutable({ ...lesson, key: lesson.clientId })
    if (members) this.members = toImmutable(members.data)
    this.change()
  },

  /** Mutes all students, or ends that. */
  async gag() {
    if (!(await tell('/live/setGag', { educationCourseId: this.educationCourseId }))) return
    this.lesson = this.lesson?.update('isForbid', (isForbid) => (isForbid === BANNED ? NOT_SILENCE : BANNED))
    this.change()
  },

  finishPlay() {
    confirm('确认结束该课程，不可回退操作？！', async () => {
      if (!(await tell('/live/finishPlay', { educationCourseId: this.educationCourseId }))) return
      message('课程已结束')
      await this.fetch()
    })
  },

  /** Gives whether the service has taken it. */
  async finishShareTag(tag: LiveShareTag) {
    if (!(await tell('/course/modShareTag', { educationCourseId: this.educationCourseId, ...tag }))) return false
    this.lesson = this.lesson?.merge(tag)
    this.change()
    return true
  },

  /** Follows the teacher, or ends that. */
  follow() {
    const { lesson } = this
    if (!lesson) return
    return followRow(recordIn(this, 'lesson'), lesson.get('key'), lesson.get('clientId'))
  },
})
export type liveRoomEditModel = InstanceType<typeof liveRoomEditModel>
