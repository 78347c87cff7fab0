import { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { createRecord } from '@/core/util/immutable'
import { type CourseRowData, type ImmutableCourseRow, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

const EMPTY_COURSE_LIST: PageState<CourseRowData> = createRecord({
  data: List<ImmutableCourseRow>(),
  hasMore: false,
  count: 0,
})

/**
 * More courses by the teacher of the course on screen. The first `fetch` creates the list, because the teacher's id is
 * known only after the course has loaded.
 */
export const teacherLessonModel = Models.createClass({
  list: declareField<PageHelper<CourseRowData> | undefined>(),

  fetch(clientId: number) {
    const url = withQuery('/course/getClientOtherCourse', { clientId })
    this.list ??= new PageHelper(this, url, ({ data }: { data: CourseListItem[] }) => ({
      data: data.map((course) => toCourseRow(course)),
    }))
    return this.list.fetch()
  },
  get() {
    return this.list?.get() ?? EMPTY_COURSE_LIST
  },
})
export type teacherLessonModel = InstanceType<typeof teacherLessonModel>
