import type { Page } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { SearchList } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import type { Immutable } from '@/core/util/immutable'
import type { CourseListItem } from '@/view/shared/educationTypes'
import { getLinks } from './appliedCourses'

interface SearchAnswer {
  search: { list: { course: Page<CourseListItem> } }
}

const toResult = (course: CourseListItem) => ({
  ...course,
  key: course.educationCourseId,
  link: getLinks(course, 'normal').link,
  clientName: course.teacherName || course.clientName,
})

type Result = ReturnType<typeof toResult>
export type CourseResult = Immutable<Result>

/** Searches the courses that the user has enrolled in. */
export const liveClientCourseModel = Models.createClass({
  results: slot<SearchList<Result>>(),

  initialize() {
    this.results = new SearchList(
      this,
      (keyword) =>
        new PageHelper(this, withQuery('/search/getMoreCourseClient', { keyword }), ({ search }: SearchAnswer) => ({
          count: search.list.course.count,
          data: search.list.course.data.map(toResult),
        })),
    )
  },

  search(keyword: string) {
    return this.results.search(keyword)
  },
  getSearchData() {
    return this.results.list?.get()
  },
})
export type liveClientCourseModel = InstanceType<typeof liveClientCourseModel>
