import { courseLink } from '@/components/content/courseLink'
import { PageHelper } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'
import { toCourseRow } from '@/view/shared/courseRow'
import type { CourseListItem } from '@/view/shared/educationTypes'

/** The list of the courses of a category. */
export const categoryCourses = (owner: Owner, categoryId: number | string | null) =>
  new PageHelper(owner, withQuery('/index/getIndexItem', { categoryId }), (courses: CourseListItem[]) => ({
    data: courses.map((course) => toCourseRow(course, courseLink(course, 'lessonSeries'))),
  }))
