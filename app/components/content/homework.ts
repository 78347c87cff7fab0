import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { type RowStore, toggleRow } from '@/core/list/rows'
import type { Immutable } from '@/core/util/immutable'
import { toImageEntries, type VisitorState } from './contentItem'

export interface TeacherComment {
  text: string
  /** Shortened text for lists. */
  coverSummary?: string
  clientImage?: string
}

/** A student's homework as the server sends it: pictures of what the student baked after a lesson. */
export interface CourseHomework {
  contentId: number
  /** Id of the student. */
  clientId: number
  clientName: string
  clientImage: string
  /** Time when the homework was posted, in the server's format, e.g. "2024-03-05 20:00:00". */
  createTime: string
  image?: string[]
  /** Cover picture. If missing, the first picture of `image` is the cover. */
  dishImage?: string
  dishTitle?: string
  introduce?: string
  title?: string
  likeNum: number
  visitClient: VisitorState
  isFollow?: number
  teacherComment?: TeacherComment
  /** Whether the teacher has commented. */
  isComment?: boolean | number
  educationCourseId?: number
  courseTitle?: string
  /** Name of the course's teacher. Only set on the homework's own page. */
  teacherName?: string
}

export const toHomeworkItem = (row: CourseHomework) => ({
  ...row,
  key: row.contentId,
  link: `/universityDish/${row.contentId}`,
  image: toImageEntries(row.image),
  coverImage: row.image?.[0],
  coverSummary: row.introduce || row.title,
})

export type HomeworkItem = ReturnType<typeof toHomeworkItem>
export type Homework = Immutable<HomeworkItem>

/** `likeNum` is 1 if the current user has liked the homework. */
export const isHomeworkLiked = (homework: Homework) => Boolean(homework.get('visitClient')?.get('likeNum'))

/** `courseId` is only needed for rows without an `educationCourseId`. */
export function likeHomework(rows: RowStore<Homework>, key: RowKey, courseId?: string) {
  const homework = rows.getItem(key)
  return toggleRow(rows, key, {
    statePath: ['visitClient', 'likeNum'],
    countPath: ['likeNum'],
    subject: { contentId: homework.get('contentId') },
    send: () =>
      http.post('/dish/likeCourseContent', {
        contentId: homework.get('contentId'),
        educationCourseId: homework.get('educationCourseId') || courseId,
      }),
  })
}
