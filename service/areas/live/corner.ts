import { type Answers, type Call, Refusal } from '../../call'
import { type Course, kinds } from '../../records'
import { courseAt, courseItem, enrol, LIVE, partsOf } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { allMarks, has, setMark } from '../../shared/marks'
import { detailsOf, knowsPassword, lessonCard } from './lessons'

const OVER = 3

interface Enrolment {
  course: Course
  createTime: string
}

/** The member's courses with the time of enrolment, the latest first. */
function enrolments(call: Call): Enrolment[] {
  const { clientId } = call.member
  const courses = new Map(contentsOf(call, kinds.course).map((course) => [course.courseId, course]))
  return allMarks(call, 'enrol')
    .filter((mark) => mark.clientId === clientId)
    .flatMap(({ id, createTime }) => {
      const course = courses.get(id)
      return course ? { course, createTime } : []
    })
    .sort((a, b) => b.createTime.localeCompare(a.createTime))
}

const isLive = ({ course }: { course: Course }) => course.ownerType === LIVE

/** The live lessons among them. A series never begins: its lessons do. */
const lessonsOf = (call: Call) => enrolments(call).filter((one) => isLive(one) && !one.course.parts)

/** What the member has paid for. The lessons that came with a series are no purchases of their own. */
function purchases(call: Call) {
  const paid = enrolments(call).filter((one) => isLive(one) && one.course.price > 0)
  const cameWith = (part: Enrolment) => (series: Enrolment) =>
    series.course.parts?.includes(part.course.courseId) && part.createTime >= series.createTime
  return paid.filter((one) => !paid.some(cameWith(one)))
}

/** Courses whose homework the member has still to hand in. */
function owed(call: Call) {
  const handedIn = new Set(
    contentsOf(call, kinds.dish).flatMap(({ clientId, courseId }) =>
      clientId === call.member.clientId ? courseId : [],
    ),
  )
  return enrolments(call).filter((one) => !isLive(one) && !handedIn.has(one.course.courseId))
}

/** The course that begins next, or an empty picture. */
function nextLesson(call: Call) {
  const [next] = lessonsOf(call)
    .filter(({ course }) => detailsOf(call, course).state !== OVER)
    .sort((a, b) => detailsOf(call, a.course).beginTime.localeCompare(detailsOf(call, b.course).beginTime))
  return next ? lessonCard(call, next.course) : { image: '' }
}

/** A series shows the covers of its courses. */
const appliedCourse = (call: Call, { course }: { course: Course }) => ({
  ...courseItem(call, course),
  ...(course.parts && { images: partsOf(call, course).map(({ coverImage }) => coverImage) }),
})

const READ = 1

export const cornerAnswers: Answers = {
  'GET /live/getMyInfo': (call) => {
    const { clientId, name, image } = call.member
    const isTeacher = contentsOf(call, kinds.course).some(
      (course) => isLive({ course }) && course.clientId === clientId,
    )
    const messages = lessonsOf(call).length
    return {
      client: { name, image, isTeacher },
      course: nextLesson(call),
      letterNum: has(call, 'live/read', READ) ? 0 : messages,
    }
  },
  'GET /live/getMessage': (call) => {
    setMark(call, 'live/read', READ, true)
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
    call.page(purchases(call), ({ course }) => ({
      course: {
        ...courseItem(call, course),
        orderId: course.courseId,
        price: course.price,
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
  'POST /beta/applyCourse': (call) => {
    const course = courseAt(call)
    if (!knowsPassword(call, course)) throw new Refusal('该课程需要密码')
    enrol(call, course)
  },
}
