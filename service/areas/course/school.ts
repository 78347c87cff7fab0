import type { EducationCourse } from '@/view/shared/educationTypes'
import { type Answers, type Call, Refusal } from '../../call'
import type { Course } from '../../records'
import { courseAt, courseItem, enrol, isEnrolled } from '../../shared/courses'
import { has } from '../../shared/marks'

/** A course with everything that its own page shows. */
function courseRecord(call: Call, course: Course): EducationCourse {
  const { contentId, courseId, price, summary } = course
  return {
    ...courseItem(call, course),
    contentId,
    price,
    originPrice: price && price + 30,
    preDiscountPrice: price,
    hasCourse: [],
    playURL: '/video1/high.webm',
    playURL2: '/video2/high.webm',
    hasTrySeeVideo: price > 0,
    isCollect: has(call, 'collect', contentId),
    courseClient: {
      isApply: isEnrolled(call, course),
      educationCourseId: courseId,
      clientId: call.visitor?.clientId ?? 0,
    },
    introduces: [{ educationCourseSummaryExtendId: courseId, title: '课程介绍', introduce: `<p>${summary}</p>` }],
    includedCourses: [],
  }
}

export const schoolAnswers: Answers = {
  'GET /education/getCourse': (call) => courseRecord(call, courseAt(call)),
  'GET /Education/FreeApply': (call) => {
    const course = courseAt(call)
    if (course.price) throw new Refusal('该课程需要购买')
    enrol(call, course)
  },
}
