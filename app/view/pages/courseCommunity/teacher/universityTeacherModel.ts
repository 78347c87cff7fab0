import type { Page } from '@/components/content/contentItem'
import { type CourseHomework, type HomeworkItem, likeHomework, toHomework } from '@/components/content/homework'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { type CourseRowItem, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface TeacherInfo {
  clientId: number
  teacherName: string
  teacherImage: string
  /** HTML. */
  introduce?: string
}

const toRows = (courses: CourseListItem[]) => ({ data: courses.map((course) => toCourseRow(course)) })

/** The teacher whom the screen's address names, with courses and what students have made in them. */
export const universityTeacherModel = Models.createClass({
  clientId: '',
  /** Undefined until it has come. */
  teacherInfo: slot<Immutable<TeacherInfo> | undefined>(),
  /** The last load was refused or never answered. */
  hasFailed: false,
  allCourse: slot<PageHelper<CourseRowItem>>(),
  newCourse: slot<PageHelper<CourseRowItem>>(),
  homework: slot<PageHelper<HomeworkItem>>(),

  initialize() {
    this.clientId = this.getSegment(1) ?? ''
    const { clientId } = this
    this.allCourse = new PageHelper(
      this,
      withQuery('/course/getClientOtherCourse', { clientId }),
      ({ data }: Page<CourseListItem>) => toRows(data),
    )
    this.newCourse = new PageHelper(this, withQuery('/education/getTeacherNewCourse', { clientId }), toRows)
    this.homework = new PageHelper(
      this,
      withQuery('/dish/getNewCourseDish', { clientId }),
      (rows: CourseHomework[]) => ({
        data: rows.map(toHomework),
      }),
    )
  },

  async fetchTeacherInfo() {
    const teacher = await ask<TeacherInfo>('/course/GetTeacherInfo', { clientId: this.clientId })
    this.hasFailed = !teacher
    if (teacher) this.teacherInfo = toImmutable(teacher)
    this.change()
  },

  /** Likes a homework, or takes that back. */
  like(key: RowKey) {
    return likeHomework(this.homework, key)
  },
})
export type universityTeacherModel = InstanceType<typeof universityTeacherModel>
