import type { LiveClassroom } from '@/view/pages/live/center/classroom'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { type Course, contentTypes } from '../../records'
import { createContentFields } from '../../shared/contentFields'
import { getSeriesCourses, LIVE_LESSON_OWNER_TYPE } from '../../shared/courses'
import { getContents } from '../../shared/lookup'
import { getMembersWithMark, setMark } from '../../shared/marks'
import { getLessonDetails, getRequestedOwnLesson, toLessonCard } from './lessons'

const SINGLE = 1
const SERIES = 2

function createLesson(call: ApiCall, courseType: number) {
  const ids = { ...createContentFields(call, {}), courseId: call.state.nextId++ }
  const course: Course = {
    ...ids,
    type: contentTypes.course,
    ownerType: LIVE_LESSON_OWNER_TYPE,
    courseType,
    price: 0,
    buyNum: 0,
  }
  if (courseType === SERIES) course.seriesCourseIds = []
  setLessonFields(call, course)
  call.state.contents.set(course.contentId, course)
  return course
}

function setLessonFields(call: ApiCall, course: Course) {
  const [title, summary, card, beginTime, code] = ['title', 'summary', 'card', 'beginTime', 'code'].map((name) =>
    call.text(name),
  )
  if (!title.trim()) throw new RequestError('请输入课程名称')
  const images = course.courseType === SERIES ? [] : call.texts('images')
  const image = images[0] ?? call.text('image')
  Object.assign(course, { title, summary, image, coverImage: image, price: call.number('price') })
  Object.assign(getLessonDetails(call, course), {
    images,
    card,
    beginTime,
    code,
    liveType: call.number('liveType') || 1,
    educationDegreeId: call.number('educationDegreeId'),
  })
}

/**
 * Adds a new lesson to a series, and enrolls everyone who owns the series. They aren't counted in the lesson's
 * `buyNum`, because teachers can only delete lessons with a `buyNum` of 0.
 */
function addToSeries({ state }: ApiCall, { courseId, seriesCourseIds }: Course, lesson: Course) {
  seriesCourseIds?.push(lesson.courseId)
  for (const member of getMembersWithMark({ state }, 'enrol', courseId))
    setMark({ state, member }, 'enrol', lesson.courseId, true)
}

function toSeriesRow(call: ApiCall, series: Course) {
  const { educationCourseId, image, title, degreeTitle } = toLessonCard(call, series)
  const courseTitle = getSeriesCourses(call, series).at(-1)?.title ?? ''
  return { educationCourseId, image, title, degreeTitle, courseTitle, createTime: series.createTime }
}

function getTeacherLessons(call: ApiCall): LiveClassroom {
  const teacher = call.state.members.get(call.number('clientId'))
  if (!teacher) throw new RequestError('老师不存在')
  const { clientId, name, image } = teacher
  const courses = getContents(call, contentTypes.course).filter(
    (course) => course.ownerType === LIVE_LESSON_OWNER_TYPE && course.clientId === clientId,
  )
  const ofType = (type: number) => courses.filter(({ courseType }) => courseType === type)
  return {
    teacherInfo: { clientId, name, image, buyNum: courses.reduce((sum, { buyNum }) => sum + buyNum, 0) },
    course: ofType(SINGLE).map((course) => toLessonCard(call, course)),
    series: ofType(SERIES).map((series) => toSeriesRow(call, series)),
  }
}

/** Handlers for teachers who create and edit live lessons, and for the page that lists a teacher's lessons. */
export const authoringHandlers: RequestHandlers = {
  'GET /room/get': getTeacherLessons,
  'POST /course/addCourse': (call) => {
    const series = call.number('educationCourseId') ? getRequestedOwnLesson(call) : undefined
    const lesson = createLesson(call, SINGLE)
    if (series?.seriesCourseIds) addToSeries(call, series, lesson)
    return lesson.courseId
  },
  'POST /course/addSeries': (call) => createLesson(call, SERIES).courseId,
  'POST /course/mod': (call) => setLessonFields(call, getRequestedOwnLesson(call)),
}
