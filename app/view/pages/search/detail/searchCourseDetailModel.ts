import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { type CourseRowData, toCourseRow } from '@/view/shared/courseRow'
import { createSearchResultParser } from '@/view/shared/searchTypes'
import { isCourseSearch } from '../searchKinds'
import { createSearchRequestUrl } from './createSearchRequestUrl'

/**
 * Parameters of the request for the courses that are suggested above the results of a recipe search. `pageSource` tells
 * the server that the user is searching for recipes. The page size is large enough to load all courses at once.
 */
const SUGGESTED_COURSES_PARAMS = { pageSource: 'searchRecipe', pageSize: 99 }

/** The results of a search for courses, or the suggested courses above the results of a search for recipes. */
export const searchCourseDetailModel = Models.createClass({
  results: declareField<SearchList<CourseRowData>>(),

  initialize() {
    const clientId = Number(this.getQueryArgv('clientId')) || 0
    const { pageSource, pageSize } = isCourseSearch(this.getQueryArgv('type')) ? {} : SUGGESTED_COURSES_PARAMS
    this.results = new SearchList(
      this,
      (keyword) =>
        new PageHelper(
          this,
          createSearchRequestUrl('/search/getMoreCourse', keyword, { pageSource, clientId }),
          createSearchResultParser('course', (course) => toCourseRow(course)),
          { pageSize },
        ),
    )
  },

  fetch(text: string) {
    return this.results.search(removeQuotes(text))
  },

  getContent() {
    return this.results.list?.get()
  },
})
export type searchCourseDetailModel = InstanceType<typeof searchCourseDetailModel>
