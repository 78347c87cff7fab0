import { analyseModule } from '@/core/errors/analyseModule'
import { location } from '@/core/navigation/location'

/**
 * Returns a callback to be called with each link that the user opens, e.g. in a list of courses. If the link leads to a
 * course or a live lesson, the callback reports `event` and the id of the course or lesson to analytics.
 */
export const createCourseClickTracker = (event: string) => (link: string) => {
  if (!link.includes('lesson')) return
  // Links to video courses look like "/lesson?contentId=5", links to live lessons like "/live/lesson/5".
  const contentId = location.getQueryArgv('contentId', link) ?? location.getSegment(2, link)
  analyseModule.trackEventWithMap(event, { contentId: String(contentId) })
}
