import type { Page } from '@/components/content/contentItem'
import { type CourseHomework, type HomeworkItem, likeHomework, toHomework } from '@/components/content/homework'
import { Models, slot } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import { type CourseRowItem, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface TeacherInfo {
  clientId: number
  teacherName: string
  teacherImage: string
  /** HTML. */
  introduce?: string
}

export type Teacher = Immutable<TeacherInfo>

const toRows = (courses: CourseListItem[]) => ({ data: courses.map((course) => toCourseRow(course)) })

/** The teacher whom the screen's address names, with courses and what students have made in them. */
export const universityTeacherModel = Models.createClass({
  clientId: '',
  teacherInfo: slot<LoadedRecord<TeacherInfo>>(),
  allCourse: slot<PageHelper<CourseRowItem>>(),
  newCourse: slot<PageHelper<CourseRowItem>>(),
  homework: slot<PageHelper<HomeworkItem>>(),

  initialize() {
    this.clientId = this.getSegment(1) ?? ''
    const { clientId } = this
    this.teacherInfo = new LoadedRecord<TeacherInfo>(this, '/course/GetTeacherInfo', { clientId })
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

  fetchTeacherInfo() {
    return this.teacherInfo.fetch()
  },

  /** Likes a homework, or takes that back. */
  like(key: RowKey) {
    return likeHomework(this.homework, key)
  },
})
export type universityTeacherModel = InstanceType<typeof universityTeacherModel>
