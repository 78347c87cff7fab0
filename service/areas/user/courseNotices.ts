import type { CourseRemind } from '@/view/pages/user/courseRemind/courseRemindModel'
import { RemindType } from '@/view/pages/user/remindList/remindTypes'
import type { Answers, Call } from '../../call'
import { type Course, kinds } from '../../records'
import { courseItem } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { allMarks } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'
import { type CourseFaq, faqs } from '../course/faq'
import { openInbox } from './unread'

const noticeOf = (call: Call, course: Course, createTime: string): CourseRemind => ({
  remindId: course.courseId,
  remindType: 0,
  id: course.courseId,
  createTime,
  link: '',
  title: '',
  text: `你已成功报名《${course.title}》，随时可以开始学习。`,
  course: courseItem(call, course),
})

/** The teacher has answered a question of the member's. */
const answerIn = (call: Call, course: Course, { faqId, text, answer = '' }: CourseFaq): CourseRemind => ({
  ...noticeOf(call, course, hoursAgo(31)),
  remindId: faqId,
  remindType: RemindType.COURSE_ANSWER,
  text: '老师回答了你的提问',
  courseFaq: { educationCourseFaqId: faqId, questionText: text, answerText: answer },
})

/** One notice for each course of the member's, and for each answer there. */
export function courseReminds(call: Call) {
  const { clientId } = call.member
  const courses = new Map(contentsOf(call, kinds.course).map((course) => [course.courseId, course]))
  const answered = faqs(call).filter((faq) => faq.answer && faq.clientId === clientId)
  const enrolments = allMarks(call, 'enrol').filter((mark) => mark.clientId === clientId)
  const notices = enrolments.flatMap(({ id, createTime }) => {
    const course = courses.get(id)
    if (!course) return []
    const answers = answered.filter(({ courseId }) => courseId === id).map((faq) => answerIn(call, course, faq))
    return [noticeOf(call, course, createTime), ...answers]
  })
  return notices.sort((a, b) => b.createTime.localeCompare(a.createTime))
}

export const courseNoticeAnswers: Answers = {
  'GET /remind/getCourseInfo': (call) => openInbox(call, 'course', courseReminds(call)),
}
