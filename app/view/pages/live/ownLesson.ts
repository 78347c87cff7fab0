import { getCourseLink } from '@/components/content/getCourseLink'
import { fetchData } from '@/core/http/requests'
import type { FetchFunction } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { removeNulls } from '@/core/util/removeNulls'
import type { LiveLesson } from '@/view/shared/liveLesson'
import type { LiveClassroom } from './center/classroom'

/**
 * Loads a lesson or series for its edit form. If it belongs to another teacher, the form is replaced with the page of
 * the lesson, and this resolves to undefined. Fields that are null are removed, so that the form doesn't send them
 * back.
 */
export async function loadOwnLesson(
  get: FetchFunction,
  educationCourseId: string | null,
  form: { isOnTop(): boolean },
) {
  const session = new loginClientModel()
  const [response] = await Promise.all([
    get<LiveLesson | null>('/course/get', { educationCourseId }),
    session.getInitPromise(),
  ])
  if (!response) return
  const lesson = removeNulls(response)
  if (session.isUser(lesson.clientId)) return lesson
  if (form.isOnTop()) await page.replaceCurrent(getCourseLink(lesson))
}

interface ClassroomRow {
  educationCourseId: number
  image: string
  title: string
  /** Start time of a lesson; missing for a series. */
  beginTime?: string
}

/**
 * Checks whether the server has saved a new lesson or series although the response was lost. Resolves to its id, to
 * null if it wasn't saved, or to undefined if this check fails, too. `isMatch` has to compare a field that is unique:
 * the start time of a lesson, as nobody teaches two at once, or the image URL of a series.
 */
export async function findInOwnClassroom(kind: 'course' | 'series', isMatch: (row: ClassroomRow) => boolean) {
  const clientId = new loginClientModel().get().get('clientId')
  const classroom = await fetchData.onTap<LiveClassroom>('/room/get', { clientId })
  if (!classroom) return
  const rows: ClassroomRow[] = classroom[kind] ?? []
  return rows.find(isMatch)?.educationCourseId ?? null
}
