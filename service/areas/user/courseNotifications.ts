import type { CourseRemind } from '@/view/pages/user/courseRemind/courseRemindModel'
import { RemindType } from '@/view/pages/user/remindList/remindTypes'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Course, contentTypes } from '../../records'
import { toCourseRow } from '../../shared/courses'
import { getContents } from '../../shared/lookup'
import { findMarks } from '../../shared/marks'
import { formatHoursAgo } from '../../shared/time'
import { type CourseFaq, getAllFaqs } from '../course/faq'
import { openInbox } from './unread'

const createEnrollmentNotification = (call: ApiCall, course: Course, createTime: string): CourseRemind => ({
  remindId: course.courseId,
  remindType: 0,
  id: course.courseId,
  createTime,
  link: '',
  title: '',
  text: `你已成功报名《${course.title}》，随时可以开始学习。`,
  course: toCourseRow(call, course),
})

const createAnswerNotification = (
  call: ApiCall,
  course: Course,
  { faqId, text, answer = '' }: CourseFaq,
): CourseRemind => ({
  ...createEnrollmentNotification(call, course, formatHoursAgo(31)),
  remindId: faqId,
  remindType: RemindType.COURSE_ANSWER,
  text: '老师回答了你的提问',
  courseFaq: { educationCourseFaqId: faqId, questionText: text, answerText: answer },
})

/**
 * Returns the member's notifications about courses, newest first: one for each enrollment, and one for each question
 * that the teacher has answered.
 */
export function getCourseNotifications(call: ApiCall) {
  const { clientId } = call.member
  const courses = new Map(getContents(call, contentTypes.course).map((course) => [course.courseId, course]))
  const answered = getAllFaqs(call).filter((faq) => faq.answer && faq.clientId === clientId)
  const enrolments = findMarks(call, 'enrol').filter((mark) => mark.clientId === clientId)
  const notices = enrolments.flatMap(({ id, createTime }) => {
    const course = courses.get(id)
    if (!course) return []
    const answers = answered
      .filter(({ courseId }) => courseId === id)
      .map((faq) => createAnswerNotification(call, course, faq))
    return [createEnrollmentNotification(call, course, createTime), ...answers]
  })
  return notices.sort((a, b) => b.createTime.localeCompare(a.createTime))
}

export const courseNotificationHandlers: RequestHandlers = {
  'GET /remind/getCourseInfo': (call) => openInbox(call, 'course', getCourseNotifications(call)),
}
