import { pageOf } from '@/components/content/contentItem'
import { courseLink } from '@/components/content/courseLink'
import { EducationCourseTypeEnum } from '@/components/content/educationCodes'
import { listModel } from '@/core/list/listModel'
import { PageHelper } from '@/core/list/PageHelper'
import { decodeXml } from '@/core/util/decodeXml'
import type { CourseListItem } from '@/view/shared/educationTypes'
import type { Letter } from '../letter/LetterCell'
import { RemindType } from '../remindList/remindTypes'

type RemindCourse = Pick<
  CourseListItem,
  'ownerType' | 'type' | 'title' | 'image' | 'teacherImage' | 'clientImage' | 'teacherName' | 'clientName'
>

/** A message about a course as the service sends it. */
export interface CourseRemind {
  remindId: number
  /** `COURSE_ANSWER` of `RemindType`, or anything else. */
  remindType: number
  /** Of the course or the series. */
  id: number
  /** Empty where the app knows the page. */
  link: string
  text: string
  title: string
  createTime: string
  isRead?: number
  /** Null when it is no longer there. */
  course: RemindCourse | null
  /** The user's question and the teacher's answer, which writes some signs as XML does. */
  courseFaq?: { educationCourseFaqId: number; questionText: string; answerText: string }
}

const GONE: RemindCourse = { type: EducationCourseTypeEnum.COURSE, title: '' }

function toLetter({ remindId, remindType, id, courseFaq, ...remind }: CourseRemind): Letter {
  const course = remind.course ?? GONE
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
    link: remind.link || courseLink({ ...course, educationCourseId: id }, 'lessonSeries'),
    message: remind.text || course.title,
  }
}

/** What is new of the user's courses. */
export const courseRemindModel = listModel(
  (screen) => new PageHelper(screen, '/remind/getCourseInfo', pageOf(toLetter)),
)
export type courseRemindModel = InstanceType<typeof courseRemindModel>
