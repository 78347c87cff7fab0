import { type CourseLinkFields, getCourseLink } from '@/components/content/getCourseLink'
import type { ControllerMembers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import type { ImmutableRecord } from '@/core/util/immutable'

type Course = Pick<ImmutableRecord<CourseLinkFields>, 'get'>
/** Start of the URL of a course page. Each kind of course has its own page. */
type CourseRoute = '/lesson' | '/live/lesson' | '/live/series'

/**
 * Returns "" if this kind of page can show the course, otherwise the URL of the right page. Links may open a course on
 * the wrong page, e.g. a live lesson on the page for recorded courses.
 */
export function getCourseRedirect(course: Course, kind: CourseRoute) {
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
 * If the screen can't show this kind of course, replaces it with the right page. Resolves to true if the course belongs
 * on another page.
 */
export async function redirectToCoursePage(
  screen: Pick<ControllerMembers, 'isOnTop'>,
  course: Course,
  kind: CourseRoute,
) {
  const link = getCourseRedirect(course, kind)
  if (link && screen.isOnTop()) await page.redirect(link)
  return link !== ''
}
