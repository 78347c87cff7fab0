import type { PaginatedResponse } from '@/components/content/contentItem'
import { EducationCourseIsForbidEnum } from '@/components/content/educationCodes'
import { followRowUser } from '@/components/content/rowActions'
import { confirm } from '@/core/dialog/confirm'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { patchRow } from '@/core/list/rows'
import { withLoading } from '@/core/page/loading'
import { message } from '@/core/util/message'
import { oneAtATime } from '@/core/util/oneAtATime'
import type { LiveLesson } from '@/view/shared/liveLesson'

/** A teacher or assistant of a live room. */
export interface LiveMember {
  clientId: number
  image: string
  name: string
  /** 1 for the main teacher. */
  unionId: number
}

export type LiveShareTag = Pick<LiveLesson, 'shareTitle' | 'shareDescription' | 'shareImage'>

const MEMBER_PAGE_SIZE = 99
const { BANNED, NOT_SILENCE } = EducationCourseIsForbidEnum

/** The settings of a live room. The lesson's id is in the screen's URL. */
export const liveRoomEditModel = Models.createClass({
  educationCourseId: '',
  lesson: declareField<LoadedRecord<LiveLesson & { members: LiveMember[] }>>(),

  initialize() {
    const educationCourseId = this.getSegment(2) ?? ''
    this.educationCourseId = educationCourseId
    this.lesson = new LoadedRecord(this, async (get) => {
      const [lesson, members] = await Promise.all([
        get<LiveLesson>('/course/get', { educationCourseId }),
        get<PaginatedResponse<LiveMember>>('/live/getMember', {
          educationCourseId,
          pageSize: MEMBER_PAGE_SIZE,
          pageIndex: 0,
        }),
      ])
      return lesson && members && { ...lesson, members: members.data }
    })
    this.gag = oneAtATime(this.gag.bind(this))
  },

  fetch() {
    return this.lesson.fetch()
  },

  /** Mutes all students, or unmutes them if they are muted. */
  async gag() {
    const { lesson, educationCourseId } = this
    const isDone = await withLoading(sendToServer('/live/setGag', { educationCourseId }))
    // The server may have muted the students without responding. Load the current state, so that the next tap doesn't
    // unmute them by mistake.
    if (!isDone) return void this.fetch()
    const toggle = (isForbid: number) => (isForbid === BANNED ? NOT_SILENCE : BANNED)
    patchRow(lesson, educationCourseId, (held) => held.update('isForbid', toggle))
  },

  finishPlay() {
    confirm('确认结束该课程，不可回退操作？！', async () => {
      if (!(await withLoading(sendToServer('/live/finishPlay', { educationCourseId: this.educationCourseId })))) return
      message('课程已结束')
      await this.fetch()
    })
  },

  /** Saves the title, description and picture for sharing the lesson. */
  async finishShareTag(tag: LiveShareTag) {
    const { lesson, educationCourseId } = this
    if (!(await sendToServer('/course/modShareTag', { educationCourseId, ...tag }))) return false
    patchRow(lesson, educationCourseId, (held) => held.merge(tag))
    return true
  },

  /** Follows the lesson's teacher. If the user already does, unfollows them. */
  follow() {
    return followRowUser(this.lesson, this.educationCourseId, this.lesson.get().get('clientId'))
  },
})
export type liveRoomEditModel = InstanceType<typeof liveRoomEditModel>
