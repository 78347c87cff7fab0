import { declareField, Models } from '@/core/framework/createClass'
import { SearchList } from '@/core/list/SearchList'
import type { Immutable } from '@/core/util/immutable'
import type { CourseListItem } from '@/view/shared/educationTypes'
import { createSearchResultParser } from '@/view/shared/searchTypes'
import { getLinks } from './appliedCourses'

const toCourseResult = (course: CourseListItem) => ({
  ...course,
  key: course.educationCourseId,
  link: getLinks(course, 'normal').link,
  clientName: course.teacherName || course.clientName,
})

type CourseResultFields = ReturnType<typeof toCourseResult>
export type CourseResult = Immutable<CourseResultFields>

/** Searches the courses that the user has enrolled in. */
export const liveClientCourseModel = Models.createClass({
  results: declareField<SearchList<CourseResultFields>>(),

  initialize() {
    this.results = new SearchList(
      this,
      '/search/getMoreCourseClient',
      createSearchResultParser('course', toCourseResult),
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
