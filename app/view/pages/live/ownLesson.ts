import { ask } from '@/core/http/ask'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { withoutNulls } from '@/core/util/withoutNulls'
import { courseLink } from '@/view/shared/courseLink'
import type { LiveLesson } from '@/view/shared/liveLesson'

/**
 * Loads a lesson or a series for the form of its teacher. Anybody else sees its page in place of the form.
 * Members that are null are left out, and so not sent back.
 */
export async function loadOwnLesson(form: { isOnTop(): boolean }, educationCourseId: string | null) {
  const session = new loginClientModel()
  const [answer] = await Promise.all([
    ask<LiveLesson | null>('/course/get', { educationCourseId }),
    session.getInitPromise(),
  ])
  if (!answer) return
  const lesson = withoutNulls(answer)
  if (Number(lesson.clientId) === Number(session.get().get('clientId'))) return lesson
  if (form.isOnTop()) await page.replaceCurrent(courseLink(lesson))
}
