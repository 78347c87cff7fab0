import { type Answers, type Call, Refusal } from '../../call'
import { type Course, type Dish, kinds } from '../../records'
import { courseAt, courseItem } from '../../shared/courses'
import { bakersIn, contentOfKindAt, contentsOf } from '../../shared/lookup'
import { newPost, post } from '../../shared/post'
import { like } from '../../shared/reactions'
import { authorOf, visitorState } from '../../shared/rows'
import type { State } from '../../state'

const FIRST_ID = 8101
const FOR_EACH_COURSE = 8

const words = [
  '老师讲得太细了，第一次就没翻车！',
  '按第三节的手法重新整形，果然不一样。',
  '上色有点深，请老师看看是不是火大了。',
  '交作业啦，全家一致通过。',
  '切面的气孔比上次均匀多了。',
]

/** What students have made in the courses. */
export function createHomework(state: State, courses: Course[]) {
  const students = bakersIn(state)
  return courses.flatMap(({ courseId, title, picture }, c) =>
    Array.from({ length: c % FOR_EACH_COURSE }, (_, i): Dish => {
      const homework = post({
        contentId: FIRST_ID + c * FOR_EACH_COURSE + i,
        clientId: students[(c * 3 + i * 5) % students.length],
        title,
        summary: words[(c + i) % words.length],
        picture,
        hours: c * 4 + i * 9,
      })
      return { ...homework, type: kinds.dish, courseId }
    }),
  )
}

const homeworkOf = (call: Call, isWanted: (courseId: number) => boolean) =>
  contentsOf(call, kinds.dish).filter(({ courseId }) => courseId !== undefined && isWanted(courseId))

function homeworkRow(call: Call, homework: Dish) {
  const { contentId, title, summary, image, images = [image], createTime, clientId, courseId, likeNum } = homework
  const course = contentsOf(call, kinds.course).find((one) => one.courseId === courseId)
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
    ...authorOf(call, clientId),
    visitClient: visitorState(call, homework),
    isComment: comment ? 1 : 0,
    teacherComment: comment && {
      text: comment.text,
      coverSummary: comment.text,
      clientImage: authorOf(call, comment.clientId).clientImage,
    },
    educationCourseId: courseId,
    courseTitle: course?.title ?? '',
  }
}

/** The homework of one course or series, the one with most likes first if so wished. */
function homeworkPage(call: Call, isByLikes: boolean) {
  const { courseId, parts = [] } = courseAt(call)
  const homework = homeworkOf(call, (id) => id === courseId || parts.includes(id))
  if (isByLikes) homework.sort((a, b) => b.likeNum - a.likeNum)
  return { content: call.page(homework, (one) => homeworkRow(call, one)) }
}

function addHomework(call: Call) {
  const { courseId, title } = courseAt(call)
  const images = call.texts('image')
  if (!images.length) throw new Refusal('请上传图片')
  const homework: Dish = {
    ...newPost(call, { title, summary: call.text('introduce'), images }),
    type: kinds.dish,
    images,
    courseId,
  }
  call.state.contents.set(homework.contentId, homework)
  return { contentId: homework.contentId }
}

export const homeworkAnswers: Answers = {
  'GET /dish/getCourseContent': (call) => homeworkPage(call, false),
  'GET /dish/getOutstandingCourseContent': (call) => homeworkPage(call, true),
  /** Of all courses, or of those of one teacher. */
  'GET /dish/getNewCourseDish': (call) => {
    const teacher = call.number('clientId')
    const courses = contentsOf(call, kinds.course).filter(({ clientId }) => !teacher || clientId === teacher)
    const ids = new Set(courses.map(({ courseId }) => courseId))
    return call.page(
      homeworkOf(call, (id) => ids.has(id)),
      (one) => homeworkRow(call, one),
    ).data
  },
  'GET /dish/getCourseByDish': (call) => {
    const { courseId } = contentOfKindAt(call, kinds.dish)
    const course = contentsOf(call, kinds.course).find((one) => one.courseId === courseId)
    return course ? courseItem(call, course) : {}
  },
  'POST /dish/addCourseContent': addHomework,
  'POST /dish/likeCourseContent': like,
}
