import { createPageMapper } from '@/components/content/contentItem'
import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { getCourseLink } from '@/components/content/getCourseLink'
import { createListModel } from '@/core/list/createListModel'
import { PageHelper } from '@/core/list/PageHelper'
import { decodeXml } from '@/core/util/decodeXml'
import type { CourseListItem } from '@/view/shared/educationTypes'
import type { Letter } from '../letter/LetterCell'
import { RemindType } from '../remindList/remindTypes'

type RemindCourse = Pick<
  CourseListItem,
  'ownerType' | 'type' | 'title' | 'image' | 'teacherImage' | 'clientImage' | 'teacherName' | 'clientName'
>

/** A notification about a course as the server sends it. */
export interface CourseRemind {
  remindId: number
  /**
   * `RemindType.COURSE_ANSWER` if a teacher has answered the user's question. The app treats all other values alike.
   */
  remindType: number
  /** Id of the course or of the series of courses. */
  id: number
  /** URL that the notification opens. If it's empty, the app opens the page of the course. */
  link: string
  text: string
  title: string
  createTime: string
  isRead?: number
  /** Null if the course no longer exists. */
  course: RemindCourse | null
  /** The user's question and the teacher's answer. `answerText` contains XML entities, e.g. "&lt;" for "<". */
  courseFaq?: { educationCourseFaqId: number; questionText: string; answerText: string }
}

const DELETED_COURSE_PLACEHOLDER: RemindCourse = { type: EducationCourseTypeEnum.COURSE, title: '' }

function convertRemindToLetter({ remindId, remindType, id, courseFaq, ...remind }: CourseRemind): Letter {
  const course = remind.course ?? DELETED_COURSE_PLACEHOLDER
  const letter = {
    key: remindId,
    icon: 'course',
    createTime: remind.createTime,
    isRead: Boolean(remind.isRead),
  } as const
  if (remindType === RemindType.COURSE_ANSWER && courseFaq) {
    return {
      ...letter,
      title: course.teacherName || course.clientName || '',
      image: course.teacherImage || course.clientImage,
      link: `/universityFaq?educationCourseFaqId=${courseFaq.educationCourseFaqId}`,
      message: decodeXml(courseFaq.answerText),
      questionText: courseFaq.questionText,
    }
  }
  return {
    ...letter,
    title: remind.title || '课程报名通知',
    image: course.image,
    link: remind.link || getCourseLink({ ...course, educationCourseId: id }, 'lessonSeries'),
    message: remind.text || course.title,
  }
}

export const courseRemindModel = createListModel(
  (screen) => new PageHelper(screen, '/remind/getCourseInfo', createPageMapper(convertRemindToLetter)),
)
export type courseRemindModel = InstanceType<typeof courseRemindModel>
