import type { Answers, Call } from '../../call'
import { memberState } from '../../ownState'
import { type Course, kinds } from '../../records'
import { courseItem, LIVE, partsOf, payments } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { allMarks, has, setMark } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'
import { detailsOf, join, lessonCard } from './lessons'

const OVER = 3
/** No lesson takes more hours: its teacher has forgotten to end it. */
const LONGEST = 6

interface Enrolment {
  course: Course
  createTime: string
  /** What the member has paid for it. */
  paid: number
}

/** The member's courses with the time of enrolment, the latest first. */
function enrolments(call: Call): Enrolment[] {
  const { clientId } = call.member
  const courses = new Map(contentsOf(call, kinds.course).map((course) => [course.courseId, course]))
  return allMarks(call, 'enrol')
    .filter((mark) => mark.clientId === clientId)
    .flatMap(({ id, createTime }) => {
      const course = courses.get(id)
      return course ? { course, createTime, paid: payments(call).get(id) ?? 0 } : []
    })
    .sort((a, b) => b.createTime.localeCompare(a.createTime))
}

const isLive = ({ course }: { course: Course }) => course.ownerType === LIVE

/** The live lessons among them. A series never begins: its lessons do. */
const lessonsOf = (call: Call) => enrolments(call).filter((one) => isLive(one) && !one.course.parts)

/** What has cost the member something. */
const purchases = (call: Call) => enrolments(call).filter((one) => isLive(one) && one.paid)

/** Courses whose homework the member has still to hand in. */
function owed(call: Call) {
  const handedIn = new Set(
    contentsOf(call, kinds.dish).flatMap(({ clientId, courseId }) =>
      clientId === call.member.clientId ? courseId : [],
    ),
  )
  return enrolments(call).filter((one) => !isLive(one) && !handedIn.has(one.course.courseId))
}

/** The lesson that is on or begins next, or an empty picture. */
function nextLesson(call: Call) {
  const [next] = lessonsOf(call)
    .map(({ course }) => lessonCard(call, course))
    .filter(({ state, beginTime }) => state !== OVER && beginTime > hoursAgo(LONGEST))
    .sort((a, b) => a.beginTime.localeCompare(b.beginTime))
  return next ?? { image: '' }
}

/** A series shows the covers of its courses. */
const appliedCourse = (call: Call, { course }: { course: Course }) => ({
  ...courseItem(call, course),
  ...(course.parts && { images: partsOf(call, course).map(({ coverImage }) => coverImage) }),
})

/** When the member has last read the live messages. */
const lastRead = memberState(() => ({ time: '' }))

export const cornerAnswers: Answers = {
  'GET /live/getMyInfo': (call) => {
    const { clientId, name, image } = call.member
    const isTeacher = contentsOf(call, kinds.course).some(
      (course) => isLive({ course }) && course.clientId === clientId,
    )
    return {
      client: { name, image, isTeacher },
      course: nextLesson(call),
      letterNum: lessonsOf(call).filter(({ createTime }) => createTime > lastRead(call).time).length,
    }
  },
  'GET /live/getMessage': (call) => {
    lastRead(call).time = hoursAgo(0)
    return call.page(lessonsOf(call), ({ course, createTime }) => ({
      courseClient: { educationCourseId: course.courseId },
      title: '报名成功',
      summary: `《${course.title}》开课前请准备好材料，准时进入直播间。`,
      image: course.coverImage,
      beginTime: detailsOf(call, course).beginTime,
      createTime,
    }))
  },
  'GET /live/getOrder': (call) =>
    call.page(purchases(call), ({ course, paid }) => ({
      course: {
        ...courseItem(call, course),
        orderId: course.courseId,
        price: paid,
        beginTime: detailsOf(call, course).beginTime,
      },
    })),
  'GET /live/getApplyCourse': (call) => call.page(enrolments(call), (one) => appliedCourse(call, one)),
  'GET /education/getUnsubmittedWork': (call) => call.page(owed(call), ({ course }) => courseItem(call, course)),
  'GET /search/getMoreCourseClient': (call) => {
    const found = enrolments(call).filter(({ course }) => course.title.includes(call.text('keyword')))
    return { search: { list: { course: call.page(found, ({ course }) => courseItem(call, course)) } } }
  },

  'GET /beta/isBetaClient': (call) => !!has(call, 'live/beta', 1),
  'POST /beta/addBetaClient': (call) => setMark(call, 'live/beta', 1, true),
  'POST /beta/applyCourse': join,
}
