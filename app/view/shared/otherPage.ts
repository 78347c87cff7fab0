import { type CourseAddress, courseLink } from '@/components/content/courseLink'
import type { ControllerMembers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import type { Rec } from '@/core/util/immutable'

type Course = Pick<Rec<CourseAddress>, 'get'>
/** How the address of a page begins. */
type Kind = '/lesson' | '/live/lesson' | '/live/series'

/** A link may name any course as one of another kind. Gives its own page then, and "" when it is of this kind. */
export function otherPage(course: Course, kind: Kind) {
  const ownerType = course.get('ownerType')
  if (!ownerType) return ''
  const link = courseLink({ educationCourseId: course.get('educationCourseId'), ownerType, type: course.get('type') })
  return link.startsWith(kind) ? '' : link
}

/** Lets the course's own page take the place of the screen, if that is one for another kind. Gives whether it is. */
export async function leadOn(screen: Pick<ControllerMembers, 'isOnTop'>, course: Course, kind: Kind) {
  const link = otherPage(course, kind)
  if (link && screen.isOnTop()) await page.replaceCurrent(link)
  return link !== ''
}
