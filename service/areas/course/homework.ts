import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { type Course, contentTypes, type Dish } from '../../records'
import { createContentFields, createSampleFields } from '../../shared/contentFields'
import { getRequestedCourse, toCourseRow } from '../../shared/courses'
import { getContents, getRequestedContentOfType, getSampleAuthorIds } from '../../shared/lookup'
import { handleLike } from '../../shared/reactions'
import { getAuthorFields, getUserReactions } from '../../shared/rows'
import type { State } from '../../state'

const FIRST_ID = 8101
const MAX_PER_COURSE = 8

const homeworkTexts = [
  '老师讲得太细了，第一次就没翻车！',
  '按第三节的手法重新整形，果然不一样。',
  '上色有点深，请老师看看是不是火大了。',
  '交作业啦，全家一致通过。',
  '切面的气孔比上次均匀多了。',
]

/** Creates the sample homework: posts in which students show what they have baked for a course. */
export function createHomework(state: State, courses: Course[]) {
  const students = getSampleAuthorIds(state)
  return courses.flatMap(({ courseId, title, picture }, c) =>
    Array.from({ length: c % MAX_PER_COURSE }, (_, i): Dish => {
      const homework = createSampleFields({
        contentId: FIRST_ID + c * MAX_PER_COURSE + i,
        clientId: students[(c * 3 + i * 5) % students.length],
        title,
        summary: homeworkTexts[(c + i) % homeworkTexts.length],
        picture,
        hoursAgo: c * 4 + i * 9,
      })
      return { ...homework, type: contentTypes.dish, courseId }
    }),
  )
}

const getHomeworkOfCourses = (call: ApiCall, isWanted: (courseId: number) => boolean) =>
  getContents(call, contentTypes.dish).filter(({ courseId }) => courseId !== undefined && isWanted(courseId))

function toHomeworkRow(call: ApiCall, homework: Dish) {
  const { contentId, title, summary, image, images = [image], createTime, clientId, courseId, likeNum } = homework
  const course = getContents(call, contentTypes.course).find((one) => one.courseId === courseId)
  const comment = call.state.comments.find(
    ({ rootContentId, clientId }) => rootContentId === contentId && clientId === course?.clientId,
  )
  return {
    contentId,
    title,
    introduce: summary,
    image: images,
    createTime,
    likeNum,
    dishImage: image,
    ...getAuthorFields(call, clientId),
    visitClient: getUserReactions(call, homework),
    isComment: comment ? 1 : 0,
    teacherComment: comment && {
      text: comment.text,
      coverSummary: comment.text,
      clientImage: getAuthorFields(call, comment.clientId).clientImage,
    },
    educationCourseId: courseId,
    courseTitle: course?.title ?? '',
  }
}

function paginateHomework(call: ApiCall, isByLikes: boolean) {
  const { courseId, seriesCourseIds = [] } = getRequestedCourse(call)
  const homework = getHomeworkOfCourses(call, (id) => id === courseId || seriesCourseIds.includes(id))
  if (isByLikes) homework.sort((a, b) => b.likeNum - a.likeNum)
  return { content: call.paginate(homework, (one) => toHomeworkRow(call, one)) }
}

function addHomework(call: ApiCall) {
  const { courseId, title } = getRequestedCourse(call)
  const images = call.texts('image')
  if (!images.length) throw new RequestError('请上传图片')
  const homework: Dish = {
    ...createContentFields(call, { title, summary: call.text('introduce'), images }),
    type: contentTypes.dish,
    images,
    courseId,
  }
  call.state.contents.set(homework.contentId, homework)
  return { contentId: homework.contentId }
}

export const homeworkHandlers: RequestHandlers = {
  'GET /dish/getCourseContent': (call) => paginateHomework(call, false),
  'GET /dish/getOutstandingCourseContent': (call) => paginateHomework(call, true),
  /** Homework for all courses, or for the courses of the teacher in `clientId`. */
  'GET /dish/getNewCourseDish': (call) => {
    const teacher = call.number('clientId')
    const courses = getContents(call, contentTypes.course).filter(({ clientId }) => !teacher || clientId === teacher)
    const ids = new Set(courses.map(({ courseId }) => courseId))
    return call.paginate(
      getHomeworkOfCourses(call, (id) => ids.has(id)),
      (one) => toHomeworkRow(call, one),
    ).data
  },
  'GET /dish/getCourseByDish': (call) => {
    const { courseId } = getRequestedContentOfType(call, contentTypes.dish)
    const course = getContents(call, contentTypes.course).find((one) => one.courseId === courseId)
    return course ? toCourseRow(call, course) : {}
  },
  'POST /dish/addCourseContent': addHomework,
  'POST /dish/likeCourseContent': handleLike,
}
