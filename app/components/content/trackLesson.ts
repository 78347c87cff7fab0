import { analyseModule } from '@/core/errors/analyseModule'
import { location } from '@/core/page/location'

/** Tells the analytics which course was opened, when the link leads to one. */
export const trackLesson = (event: string) => (link: string) => {
  if (!link.includes('lesson')) return
  analyseModule.trackEventWithMap(event, { contentId: String(location.getQueryArgv('contentId', link)) })
}
