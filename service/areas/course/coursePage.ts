import type { EducationCourse } from '@/view/shared/educationTypes'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import { type Course, contentTypes } from '../../records'
import {
  getOwnedSeriesCourses,
  getPriceForUser,
  isEnrolled,
  toCourseRow,
  visitRequestedCourse,
} from '../../shared/courses'
import { getContents } from '../../shared/lookup'
import { hasMark } from '../../shared/marks'
import { joinFreeCourse } from '../live/lessons'

const NO_TIME_LIMIT = '0001-01-01 00:00:00'

/** Whether the course page starts with a video. For some sample courses it only has pictures. */
const hasVideo = ({ courseId }: Course) => courseId % 6 !== 5

/**
 * Returns `isShowFreeNum`, which says whether users can get a paid course for free: 3 if they can do so by inviting
 * friends, 1 if all free places are taken, 2 if the course has no free places.
 */
const getFreePlaceState = ({ price, courseId }: Course) => (price ? ([3, 1][courseId % 8] ?? 2) : 2)

/**
 * Returns the prices for the course page. If a series is free because of the courses that the user already owns, the
 * app calculates the full price as `preDiscountPrice` + `minusCost`.
 */
function getPrices(call: ApiCall, course: Course) {
  const owned = getOwnedSeriesCourses(call, course).map(({ title, price }) => ({ title, price }))
  const price = getPriceForUser(call, course)
  const minusCost = price ? 0 : (owned[0]?.price ?? 0)
  return {
    price,
    originPrice: course.price && course.price + 30,
    preDiscountPrice: course.price - minusCost,
    minusCost,
    hasCourse: owned,
  }
}

const toParagraphsHtml = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('')

function createIntroduction({ courseId, contentId, summary, picture = ['cookie'], seriesCourseIds }: Course) {
  const photo = (seed: number) => `<img src="${getSceneUrl(picture, contentId + seed, 750, 500)}">`
  const sections = {
    课程亮点: toParagraphsHtml(summary, '每一步都有近景，手势、状态、温度讲清楚，跟着做就行。') + photo(1),
    你会学到: seriesCourseIds
      ? toParagraphsHtml(`${seriesCourseIds.length} 节课，按顺序学，也可以先学最想吃的。`)
      : toParagraphsHtml('1. 材料怎么选，能不能换', '2. 每个阶段应该是什么样子', '3. 失败了，问题出在哪一步') +
        photo(2),
    适合谁: toParagraphsHtml('只要有一台烤箱和一个厨房秤，就可以开始。'),
  }
  return Object.entries(sections).map(([title, introduce], i) => ({
    educationCourseSummaryExtendId: courseId * 10 + i,
    title,
    introduce,
  }))
}

function toCourseRecord(call: ApiCall, course: Course): EducationCourse {
  const { contentId, courseId, image, coverImage, beginTime = NO_TIME_LIMIT, endTime = NO_TIME_LIMIT } = course
  const item = toCourseRow(call, course)
  return {
    ...item,
    contentId,
    images: courseId % 12 === 5 ? [coverImage] : [coverImage, image],
    ...getPrices(call, course),
    ...(hasVideo(course) && { playURL: '/video1/high.webm', playURL2: '/video2/high.webm' }),
    beginTime,
    endTime,
    isShowFreeNum: getFreePlaceState(course),
    isCollect: hasMark(call, 'collect', contentId),
    courseClient: {
      isApply: isEnrolled(call, course),
      educationCourseId: courseId,
      clientId: call.visitor?.clientId ?? 0,
    },
    teacherIntroduce: toParagraphsHtml(
      `${item.clientName}，教烘焙第六年，学员交过三千多份作业。`,
      '“做坏了别扔，拍下来问我。”',
    ),
    introduces: createIntroduction(course),
    includedCourses: getContents(call, contentTypes.course)
      .filter(({ seriesCourseIds }) => seriesCourseIds?.includes(courseId))
      .map(({ courseId: educationCourseId, title }) => ({ educationCourseId, title })),
  }
}

export const coursePageHandlers: RequestHandlers = {
  'GET /education/getCourse': (call) => toCourseRecord(call, visitRequestedCourse(call)),
  'GET /Education/FreeApply': joinFreeCourse,
}
