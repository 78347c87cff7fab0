import type { EducationCourse } from '@/view/shared/educationTypes'
import type { Answers, Call } from '../../call'
import { scene } from '../../pictures/addresses'
import { type Course, kinds } from '../../records'
import { courseItem, isEnrolled, openCourse, ownedPartsOf, priceFor } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { has } from '../../shared/marks'
import { join } from '../live/lessons'

const UNLIMITED = '0001-01-01 00:00:00'

/** Some courses begin with pictures instead of a video. */
const hasVideo = ({ courseId }: Course) => courseId % 6 !== 5

/** Whether a free place can be had by inviting friends: 1 no longer, 2 never, 3 yes. */
const freePlaces = ({ price, courseId }: Course) => (price ? ([3, 1][courseId % 8] ?? 2) : 2)

/** What the visitor pays. What is left of a series that has become free comes in two amounts. */
function pricesFor(call: Call, course: Course) {
  const owned = ownedPartsOf(call, course).map(({ title, price }) => ({ title, price }))
  const price = priceFor(call, course)
  const minusCost = price ? 0 : (owned[0]?.price ?? 0)
  return {
    price,
    originPrice: course.price && course.price + 30,
    preDiscountPrice: course.price - minusCost,
    minusCost,
    hasCourse: owned,
  }
}

const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('')

function introducesOf({ courseId, contentId, summary, picture = ['cookie'], parts }: Course) {
  const photo = (seed: number) => `<img src="${scene(picture, contentId + seed, 750, 500)}">`
  const sections = {
    课程亮点: paragraphs(summary, '每一步都有近景，手势、状态、温度讲清楚，跟着做就行。') + photo(1),
    你会学到: parts
      ? paragraphs(`${parts.length} 节课，按顺序学，也可以先学最想吃的。`)
      : paragraphs('1. 材料怎么选，能不能换', '2. 每个阶段应该是什么样子', '3. 失败了，问题出在哪一步') + photo(2),
    适合谁: paragraphs('只要有一台烤箱和一个厨房秤，就可以开始。'),
  }
  return Object.entries(sections).map(([title, introduce], i) => ({
    educationCourseSummaryExtendId: courseId * 10 + i,
    title,
    introduce,
  }))
}

/** A course with everything that its own page shows. */
function courseRecord(call: Call, course: Course): EducationCourse {
  const { contentId, courseId, image, coverImage, beginTime = UNLIMITED, endTime = UNLIMITED } = course
  const item = courseItem(call, course)
  return {
    ...item,
    contentId,
    images: courseId % 12 === 5 ? [coverImage] : [coverImage, image],
    ...pricesFor(call, course),
    ...(hasVideo(course) && { playURL: '/video1/high.webm', playURL2: '/video2/high.webm' }),
    beginTime,
    endTime,
    isShowFreeNum: freePlaces(course),
    isCollect: has(call, 'collect', contentId),
    courseClient: {
      isApply: isEnrolled(call, course),
      educationCourseId: courseId,
      clientId: call.visitor?.clientId ?? 0,
    },
    teacherIntroduce: paragraphs(
      `${item.clientName}，教烘焙第六年，学员交过三千多份作业。`,
      '“做坏了别扔，拍下来问我。”',
    ),
    introduces: introducesOf(course),
    includedCourses: contentsOf(call, kinds.course)
      .filter(({ parts }) => parts?.includes(courseId))
      .map(({ courseId: educationCourseId, title }) => ({ educationCourseId, title })),
  }
}

export const schoolAnswers: Answers = {
  'GET /education/getCourse': (call) => courseRecord(call, openCourse(call)),
  'GET /Education/FreeApply': join,
}
