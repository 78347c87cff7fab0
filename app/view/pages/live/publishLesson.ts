import { sendOnce } from '@/core/page/sendOnce'
import { appEventBus, appEvents } from '@/core/session/appEvents'
import { loginState } from '@/core/session/loginState'

/**
 * Publishes a new lesson or series. Resolves to its id, or to undefined if that failed and the user has seen an error
 * message.
 */
export async function publishLesson(path: '/course/addCourse' | '/course/addSeries', lesson: object) {
  const sent = await sendOnce<number>(path, lesson, `/live/center/${loginState.getClientId()}`)
  if (sent) appEventBus.trigger(appEvents.PUBLISH_LIVE_LESSON)
  return sent?.data
}
