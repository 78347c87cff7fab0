import { analyseModule } from '@/core/errors/analyseModule'
import { location } from '@/core/navigation/location'

/** Returns a callback that reports an opened course to analytics as `event`. It ignores links to anything else. */
export const createCourseClickTracker = (event: string) => (link: string) => {
  if (!link.includes('lesson')) return
  // Links to live lessons have the id at the end of the path: "/live/lesson/5".
  const contentId = location.getQueryArgv('contentId', link) ?? location.getSegment(2, link)
  analyseModule.trackEventWithMap(event, { contentId: String(contentId) })
}
