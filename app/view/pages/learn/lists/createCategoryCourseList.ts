import { getCourseLink } from '@/components/content/getCourseLink'
import { PageHelper } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import { toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

export const createCategoryCourseList = (owner: ListOwner, categoryId: number | string | null) =>
  new PageHelper(owner, withQuery('/index/getIndexItem', { categoryId }), (courses: CourseListItem[]) => ({
    data: courses.map((course) => toCourseRow(course, getCourseLink(course, 'lessonSeries'))),
  }))
