import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { type CourseRowItem, toCourseRow } from '@/view/shared/courseRow'
import { found } from '@/view/shared/searchTypes'
import { isCourseSearch } from '../searchKinds'
import { searchAddress } from './searchAddress'

/** The service picks the courses that stand above recipes by itself; they come all at once. */
const SUGGESTIONS = { pageSource: 'searchRecipe', pageSize: 99 }

/** The courses that a keyword finds, or those that go with the recipes that it finds. */
export const searchCourseDetailModel = Models.createClass({
  results: slot<SearchList<CourseRowItem>>(),

  initialize() {
    const clientId = Number(this.getQueryArgv('clientId')) || 0
    const { pageSource, pageSize } = isCourseSearch(this.getQueryArgv('type')) ? {} : SUGGESTIONS
    this.results = new SearchList(
      this,
      (keyword) =>
        new PageHelper(
          this,
          searchAddress('/search/getMoreCourse', keyword, { pageSource, clientId }),
          found('course', (course) => toCourseRow(course)),
          { pageSize },
        ),
    )
  },

  fetch(text: string) {
    return this.results.search(toKeyword(text))
  },

  /** Nothing before the first search. */
  getContent() {
    return this.results.list?.get()
  },
})
export type searchCourseDetailModel = InstanceType<typeof searchCourseDetailModel>
