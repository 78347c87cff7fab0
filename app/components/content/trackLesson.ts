import { analyseModule } from '@/core/errors/analyseModule'
import { location } from '@/core/navigation/location'

/** Tells the analytics which course was opened, when the link leads to one. */
export const trackLesson = (event: string) => (link: string) => {
  if (!link.includes('lesson')) return
  // The address of a live lesson ends in its id.
  const contentId = location.getQueryArgv('contentId', link) ?? location.getSegment(2, link)
  analyseModule.trackEventWithMap(event, { contentId: String(contentId) })
}
