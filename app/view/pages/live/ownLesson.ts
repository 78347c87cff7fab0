import { courseLink } from '@/components/content/courseLink'
import { ask } from '@/core/http/ask'
import type { Ask } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { withoutNulls } from '@/core/util/withoutNulls'
import type { LiveLesson } from '@/view/shared/liveLesson'
import type { LiveClassroom } from './center/classroom'

/**
 * Loads a lesson or a series for the form of its teacher. Anybody else sees its page in place of the form.
 * Members that are null are left out, and so not sent back.
 */
export async function loadOwnLesson(get: Ask, educationCourseId: string | null, form: { isOnTop(): boolean }) {
  const session = new loginClientModel()
  const [answer] = await Promise.all([
    get<LiveLesson | null>('/course/get', { educationCourseId }),
    session.getInitPromise(),
  ])
  if (!answer) return
  const lesson = withoutNulls(answer)
  if (session.isUser(lesson.clientId)) return lesson
  if (form.isOnTop()) await page.replaceCurrent(courseLink(lesson))
}

interface OwnRow {
  educationCourseId: number
  image: string
  title: string
  /** A series has none. */
  beginTime?: string
}

/**
 * Looks whether the teacher's classroom has the lesson or series whose answer was lost: see `find` of `sendOnce`. No
 * teacher gives two lessons at a time, and each stored picture has an address of its own.
 */
export async function findOwn(kind: 'course' | 'series', isThis: (row: OwnRow) => boolean) {
  const clientId = new loginClientModel().get().get('clientId')
  const classroom = await ask.onTap<LiveClassroom>('/room/get', { clientId })
  if (!classroom) return
  const rows: OwnRow[] = classroom[kind] ?? []
  return rows.find(isThis)?.educationCourseId ?? null
}
