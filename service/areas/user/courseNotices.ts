import type { CourseRemind } from '@/view/pages/user/courseRemind/courseRemindModel'
import { RemindType } from '../../../app/view/shared/remindTypes'
import type { Answers, Call } from '../../call'
import { type Course, kinds } from '../../records'
import { courseItem } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { allMarks } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'
import { openInbox } from './unread'

const FIRST_FAQ = 14_301

const noticeOf = (call: Call, course: Course, createTime: string): CourseRemind => ({
  ...{ remindId: course.courseId, remindType: 0, id: course.courseId, createTime },
  ...{ link: '', title: '', text: `你已成功报名《${course.title}》，随时可以开始学习。` },
  course: courseItem(call, course),
})

/** The teacher of the course has answered a question of the member's. */
const answerIn = (call: Call, course: Course): CourseRemind => ({
  ...noticeOf(call, course, hoursAgo(31)),
  ...{ remindId: FIRST_FAQ, remindType: RemindType.COURSE_ANSWER, text: '老师回答了你的提问' },
  courseFaq: {
    educationCourseFaqId: FIRST_FAQ,
    questionText: '蛋白打到什么程度算好？我每次都怕打过头。',
    answerText: '提起打蛋头，尖角直立不弯就好。记住 &quot;低速收尾&quot;：最后 30 秒调到 1 档，气泡更细 &amp; 更稳。',
  },
})

/** One notice for each course of the member's. */
export function courseReminds(call: Call) {
  const courses = new Map(contentsOf(call, kinds.course).map((course) => [course.courseId, course]))
  const enrolments = allMarks(call, 'enrol').filter(({ clientId }) => clientId === call.member.clientId)
  const notices = enrolments.flatMap(({ id, createTime }) => {
    const course = courses.get(id)
    return course ? noticeOf(call, course, createTime) : []
  })
  const [first] = notices
  if (!first) return []
  return [...notices, answerIn(call, courses.get(first.id) as Course)].sort((a, b) =>
    b.createTime.localeCompare(a.createTime),
  )
}

export const courseNoticeAnswers: Answers = {
  'GET /remind/getCourseInfo': (call) => openInbox(call, 'course', courseReminds(call)),
}
