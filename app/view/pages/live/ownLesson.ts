import { getCourseLink } from '@/components/content/getCourseLink'
import type { FetchFunction } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { LiveLesson } from '@/view/shared/liveLesson'

/**
 * Loads a lesson or series for its edit form. If it belongs to another teacher, the form is replaced with the page of
 * the lesson, and this resolves to undefined.
 */
export async function loadOwnLesson(
  get: FetchFunction,
  educationCourseId: string | null,
  form: { isOnTop(): boolean },
) {
  const session = new loginClientModel()
  const [lesson] = await Promise.all([
    get<LiveLesson | null>('/course/get', { educationCourseId }),
    session.getInitPromise(),
  ])
  if (!lesson) return
  if (session.isUser(lesson.clientId)) return lesson
  if (form.isOnTop()) await page.replaceCurrent(getCourseLink(lesson))
}
