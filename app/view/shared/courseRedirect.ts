import { type CourseLinkFields, getCourseLink } from '@/components/content/getCourseLink'
import type { BaseController } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import type { ImmutableRecord } from '@/core/util/immutable'

type Course = Pick<ImmutableRecord<CourseLinkFields>, 'get'>
/** Start of the URL of a course page. Each kind of course has its own page. */
type CourseRoute = '/lesson' | '/live/lesson' | '/live/series'

/**
 * Returns the URL of the right page if a link has opened the course on the wrong one, e.g. a live lesson on the page
 * for recorded courses. Returns "" if `kind` is the right page.
 */
export function getCourseRedirectUrl(course: Course, kind: CourseRoute) {
  const ownerType = course.get('ownerType')
  if (!ownerType) return ''
  const link = getCourseLink({
    educationCourseId: course.get('educationCourseId'),
    ownerType,
    type: course.get('type'),
  })
  return link.startsWith(kind) ? '' : link
}

/**
 * If a link has opened the course on the wrong page, replaces this page with the right one, unless the user has already
 * left it. Resolves to true if it was the wrong page.
 */
export async function redirectToCoursePage(screen: Pick<BaseController, 'isOnTop'>, course: Course, kind: CourseRoute) {
  const link = getCourseRedirectUrl(course, kind)
  if (link && screen.isOnTop()) await page.redirect(link)
  return link !== ''
}
