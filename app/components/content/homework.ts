import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { type Rows, toggleRow } from '@/core/list/rows'
import type { Immutable } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { toImageEntries, type VisitorState } from './contentItem'

/** What the teacher says about a homework. */
export interface TeacherComment {
  text: string
  /** Its short form, in lists. */
  coverSummary?: string
  clientImage?: string
}

/** A picture of what a student has baked after a lesson, as the service sends it. */
export interface CourseHomework {
  contentId: number
  /** The student. */
  clientId: number
  clientName: string
  clientImage: string
  /** "yyyy-MM-dd hh:mm:ss" */
  createTime: string
  image?: string[]
  /** The cover, where it is none of `image`. */
  dishImage?: string
  dishTitle?: string
  introduce?: string
  title?: string
  likeNum: number
  visitClient: VisitorState
  isFollow?: number
  teacherComment?: TeacherComment
  /** The teacher has commented. */
  isComment?: boolean | number
  educationCourseId?: number
  courseTitle?: string
  /** The course's teacher, on the homework's own page. */
  teacherName?: string
}

/** Completes a homework for the cards. */
export const toHomework = (row: CourseHomework) => ({
  ...row,
  key: row.contentId,
  link: `/universityDish/${row.contentId}`,
  image: toImageEntries(row.image),
  coverImage: row.image?.[0],
  coverSummary: row.introduce || row.title,
})

export type HomeworkItem = ReturnType<typeof toHomework>
export type Homework = Immutable<HomeworkItem>

/** The user has liked it. Some lists send the mark as text. */
export const isLiked = (homework: Homework) => isMarked(homework.get('visitClient')?.get('likeNum'))

/** Likes a homework of a list, or takes that back. `courseId` is for rows that don't name their course. */
export function likeHomework(rows: Rows<Homework>, key: RowKey, courseId?: string) {
  const homework = rows.getItem(key)
  return toggleRow(rows, key, {
    mark: ['visitClient', 'likeNum'],
    count: ['likeNum'],
    subject: { contentId: homework.get('contentId') },
    send: () =>
      http.post('/dish/likeCourseContent', {
        contentId: homework.get('contentId'),
        educationCourseId: homework.get('educationCourseId') || courseId,
      }),
  })
}
