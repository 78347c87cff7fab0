import { EducationCourseStateEnum } from '@/components/content/educationCodes'
import type { ApiCall, RequestHandlers } from '../../apiCall'
import { type Course, contentTypes } from '../../records'
import { getPaidPrices, getSeriesCourses, LIVE_LESSON_OWNER_TYPE, toCourseRow } from '../../shared/courses'
import { filterByKeyword } from '../../shared/keyword'
import { getContents } from '../../shared/lookup'
import { findMarks, hasMark, setMark } from '../../shared/marks'
import { formatHoursAgo } from '../../shared/time'
import { createMemberStateGetter } from '../../stateGetters'
import { getLessonDetails, joinFreeCourse, toLessonCard } from './lessons'

/** Lessons that started longer ago than this count as over, even if the teacher has forgotten to end them. */
const MAX_LESSON_HOURS = 6

interface Enrollment {
  course: Course
  createTime: string
  /** What the member has paid for the course, in yuan. */
  paid: number
}

function getEnrollments(call: ApiCall): Enrollment[] {
  const { clientId } = call.member
  const courses = new Map(getContents(call, contentTypes.course).map((course) => [course.courseId, course]))
  return findMarks(call, 'enrol')
    .filter((mark) => mark.clientId === clientId)
    .flatMap(({ id, createTime }) => {
      const course = courses.get(id)
      return course ? { course, createTime, paid: getPaidPrices(call).get(id) ?? 0 } : []
    })
    .sort((a, b) => b.createTime.localeCompare(a.createTime))
}

const isLive = ({ course }: { course: Course }) => course.ownerType === LIVE_LESSON_OWNER_TYPE

/** Leaves out series: they have no start time themselves. */
const getEnrolledLessons = (call: ApiCall) =>
  getEnrollments(call).filter((one) => isLive(one) && !one.course.seriesCourseIds)

const getBoughtLessons = (call: ApiCall) => getEnrollments(call).filter((one) => isLive(one) && one.paid)

function getCoursesWithoutHomework(call: ApiCall) {
  const handedIn = new Set(
    getContents(call, contentTypes.dish).flatMap(({ clientId, courseId }) =>
      clientId === call.member.clientId ? courseId : [],
    ),
  )
  return getEnrollments(call).filter((one) => !isLive(one) && !handedIn.has(one.course.courseId))
}

/**
 * Returns the member's lesson that is running or starts next. Without such a lesson, the app expects an empty `image`.
 */
function getNextLesson(call: ApiCall) {
  const [next] = getEnrolledLessons(call)
    .map(({ course }) => toLessonCard(call, course))
    .filter(
      ({ state, beginTime }) =>
        state !== EducationCourseStateEnum.LIVE_AFTER && beginTime > formatHoursAgo(MAX_LESSON_HOURS),
    )
    .sort((a, b) => a.beginTime.localeCompare(b.beginTime))
  return next ?? { image: '' }
}

const toEnrolledCourseRow = (call: ApiCall, { course }: { course: Course }) => ({
  ...toCourseRow(call, course),
  ...(course.seriesCourseIds && { images: getSeriesCourses(call, course).map(({ coverImage }) => coverImage) }),
})

/** Time when the member last opened the messages about their live lessons. Newer messages are unread. */
const getMessagesReadTime = createMemberStateGetter(() => ({ time: '' }))

export const enrollmentHandlers: RequestHandlers = {
  'GET /live/getMyInfo': (call) => {
    const { clientId, name, image } = call.member
    const isTeacher = getContents(call, contentTypes.course).some(
      (course) => isLive({ course }) && course.clientId === clientId,
    )
    return {
      client: { name, image, isTeacher },
      course: getNextLesson(call),
      letterNum: getEnrolledLessons(call).filter(({ createTime }) => createTime > getMessagesReadTime(call).time)
        .length,
    }
  },
  'GET /live/getMessage': (call) => {
    getMessagesReadTime(call).time = formatHoursAgo(0)
    return call.paginate(getEnrolledLessons(call), ({ course, createTime }) => ({
      courseClient: { educationCourseId: course.courseId },
      title: '报名成功',
      summary: `《${course.title}》开课前请准备好材料，准时进入直播间。`,
      image: course.coverImage,
      beginTime: getLessonDetails(call, course).beginTime,
      createTime,
    }))
  },
  'GET /live/getOrder': (call) =>
    call.paginate(getBoughtLessons(call), ({ course, paid }) => ({
      course: {
        ...toCourseRow(call, course),
        orderId: course.courseId,
        price: paid,
        beginTime: getLessonDetails(call, course).beginTime,
      },
    })),
  'GET /live/getApplyCourse': (call) => call.paginate(getEnrollments(call), (one) => toEnrolledCourseRow(call, one)),
  'GET /education/getUnsubmittedWork': (call) =>
    call.paginate(getCoursesWithoutHomework(call), ({ course }) => toCourseRow(call, course)),
  'GET /search/getMoreCourseClient': (call) => {
    const found = filterByKeyword(call, getEnrollments(call), ({ course }) => course.title)
    return { search: { list: { course: call.paginate(found, ({ course }) => toCourseRow(call, course)) } } }
  },

  'GET /beta/isBetaClient': (call) => !!hasMark(call, 'live/beta', 1),
  'POST /beta/addBetaClient': (call) => setMark(call, 'live/beta', 1, true),
  'POST /beta/applyCourse': joinFreeCourse,
}
