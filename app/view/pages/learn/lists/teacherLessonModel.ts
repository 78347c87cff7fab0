import { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper, type PageState } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { rec } from '@/core/util/immutable'
import { type CourseListRow, type CourseRowItem, toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

const unknown: PageState<CourseRowItem> = rec({ data: List<CourseListRow>(), hasMore: false, count: 0 })

/** The courses of a teacher who is known only when the screen's course has come. */
export const teacherLessonModel = Models.createClass({
  list: slot<PageHelper<CourseRowItem> | undefined>(),

  fetch(clientId: number) {
    const url = withQuery('/course/getClientOtherCourse', { clientId })
    this.list ??= new PageHelper(this, url, ({ data }: { data: CourseListItem[] }) => ({
      data: (data ?? []).map((course) => toCourseRow(course)),
    }))
    return this.list.fetch()
  },
  get() {
    return this.list?.get() ?? unknown
  },
})
export type teacherLessonModel = InstanceType<typeof teacherLessonModel>
