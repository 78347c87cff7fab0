import type { PaginatedResponse } from '@/components/content/contentItem'
import { type CourseHomework, type HomeworkItem, likeHomework, toHomeworkItem } from '@/components/content/homework'
import { declareField, Models } from '@/core/framework/createClass'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import { type CourseRowData, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

interface TeacherInfo {
  clientId: number
  teacherName: string
  teacherImage: string
  /** The teacher's introduction as HTML. */
  introduce?: string
}

export type Teacher = Immutable<TeacherInfo>

const toCourseRows = (courses: CourseListItem[]) => ({ data: courses.map((course) => toCourseRow(course)) })

/** The teacher whose id is in the page's URL, with their courses and the homework of their students. */
export const universityTeacherModel = Models.createClass({
  clientId: '',
  teacherInfo: declareField<LoadedRecord<TeacherInfo>>(),
  allCourse: declareField<PageHelper<CourseRowData>>(),
  newCourse: declareField<PageHelper<CourseRowData>>(),
  homework: declareField<PageHelper<HomeworkItem>>(),

  initialize() {
    this.clientId = this.getSegment(1) ?? ''
    const { clientId } = this
    this.teacherInfo = new LoadedRecord<TeacherInfo>(this, '/course/GetTeacherInfo', { clientId })
    this.allCourse = new PageHelper(
      this,
      withQuery('/course/getClientOtherCourse', { clientId }),
      ({ data }: PaginatedResponse<CourseListItem>) => toCourseRows(data),
    )
    this.newCourse = new PageHelper(this, withQuery('/education/getTeacherNewCourse', { clientId }), toCourseRows)
    this.homework = new PageHelper(
      this,
      withQuery('/dish/getNewCourseDish', { clientId }),
      (rows: CourseHomework[]) => ({
        data: rows.map(toHomeworkItem),
      }),
    )
  },

  fetchTeacherInfo() {
    return this.teacherInfo.fetch()
  },

  like(key: RowKey) {
    return likeHomework(this.homework, key)
  },
})
export type universityTeacherModel = InstanceType<typeof universityTeacherModel>
