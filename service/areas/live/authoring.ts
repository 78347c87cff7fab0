import type { LiveClassroom } from '@/view/pages/live/center/classroom'
import { type Answers, type Call, Refusal } from '../../call'
import { type Course, kinds } from '../../records'
import { LIVE, partsOf } from '../../shared/courses'
import { contentsOf } from '../../shared/lookup'
import { setMark, whoDid } from '../../shared/marks'
import { newPost } from '../../shared/post'
import { detailsOf, lessonCard, ownLessonAt } from './lessons'

const SINGLE = 1
const SERIES = 2

function create(call: Call, courseType: number) {
  const ids = { ...newPost(call, {}), courseId: call.state.nextId++ }
  const course: Course = { ...ids, type: kinds.course, ownerType: LIVE, courseType, price: 0, buyNum: 0 }
  if (courseType === SERIES) course.parts = []
  write(call, course)
  call.state.contents.set(course.contentId, course)
  return course
}

/** Takes over what the teacher's form holds. */
function write(call: Call, course: Course) {
  const [title, summary, card, beginTime, code] = ['title', 'summary', 'card', 'beginTime', 'code'].map((name) =>
    call.text(name),
  )
  if (!title.trim()) throw new Refusal('请输入课程名称')
  const images = course.courseType === SERIES ? [] : call.texts('images')
  const image = images[0] ?? call.text('image')
  Object.assign(course, { title, summary, image, coverImage: image, price: call.number('price') })
  Object.assign(detailsOf(call, course), {
    images,
    card,
    beginTime,
    code,
    liveType: call.number('liveType') || 1,
    educationDegreeId: call.number('educationDegreeId'),
  })
}

/**
 * Puts a new lesson into a series. Who owns the series owns the lesson, too, but isn't counted as its student: until
 * somebody else enrols its teacher may still delete it.
 */
function addTo({ state }: Call, { courseId, parts }: Course, lesson: Course) {
  parts?.push(lesson.courseId)
  for (const member of whoDid({ state }, 'enrol', courseId)) setMark({ state, member }, 'enrol', lesson.courseId, true)
}

function seriesRow(call: Call, series: Course) {
  const { educationCourseId, image, title, degreeTitle } = lessonCard(call, series)
  const courseTitle = partsOf(call, series).at(-1)?.title ?? ''
  return { educationCourseId, image, title, degreeTitle, courseTitle, createTime: series.createTime }
}

function classroom(call: Call): LiveClassroom {
  const teacher = call.state.members.get(call.number('clientId'))
  if (!teacher) throw new Refusal('老师不存在')
  const { clientId, name, image } = teacher
  const courses = contentsOf(call, kinds.course).filter(
    (course) => course.ownerType === LIVE && course.clientId === clientId,
  )
  const ofType = (type: number) => courses.filter(({ courseType }) => courseType === type)
  return {
    teacherInfo: { clientId, name, image, buyNum: courses.reduce((sum, { buyNum }) => sum + buyNum, 0) },
    course: ofType(SINGLE).map((course) => lessonCard(call, course)),
    series: ofType(SERIES).map((series) => seriesRow(call, series)),
  }
}

/** How teachers make lessons and series, and where they show them. */
export const authoringAnswers: Answers = {
  'GET /room/get': classroom,
  'POST /course/addCourse': (call) => {
    const series = call.number('educationCourseId') ? ownLessonAt(call) : undefined
    const lesson = create(call, SINGLE)
    if (series?.parts) addTo(call, series, lesson)
    return lesson.courseId
  },
  'POST /course/addSeries': (call) => create(call, SERIES).courseId,
  'POST /course/mod': (call) => write(call, ownLessonAt(call)),
}
