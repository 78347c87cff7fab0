import type { CourseFaq as CourseFaqRow } from '@/view/pages/courseCommunity/faq/courseFaq'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getSceneUrl } from '../../pictures/pictureUrls'
import { type Course, contentTypes } from '../../records'
import { getRequestedCourse, getRequestedEnrolledCourse } from '../../shared/courses'
import { filterByKeyword, findSimilar } from '../../shared/keyword'
import { getContents, getSampleAuthorIds, TEST_MEMBER_ID } from '../../shared/lookup'
import { getMembersWithMark, hasMark, setMark } from '../../shared/marks'
import { createStateGetter } from '../../stateGetters'
import { createCourses } from './courses'
import { sampleFaqs } from './sampleFaqs'

/** A student's question about a course, with the teacher's answer. */
export interface CourseFaq {
  faqId: number
  courseId: number
  /** Id of the student who has asked. */
  clientId: number
  text: string
  answer?: string
  images: string[]
  /** Number of likes that the answer has in the sample data. Later likes are stored in `state.marks`. */
  sampleLikeCount: number
  hasUnreadAnswer: boolean
  /** Label of the tag that opens the question from the course page. Undefined if the question has no tag. */
  tag?: string
}

const FIRST_ID = 8701
/** `courseId` of the only course about which the test member (`TEST_MEMBER_ID`) has asked questions. */
const TEST_MEMBER_QUESTIONS_COURSE_ID = 8512
const LIKE_MARK_TYPE = 'course/useful'

function createFaqs(courses: Course[], students: number[]) {
  return courses.flatMap(({ courseId }, c) =>
    sampleFaqs.map(({ tag, text, answer, picture }, i): CourseFaq => {
      const faqId = FIRST_ID + c * sampleFaqs.length + i
      const isOwn = courseId === TEST_MEMBER_QUESTIONS_COURSE_ID && i % 8 === 3
      return {
        faqId,
        courseId,
        text,
        answer,
        clientId: isOwn ? TEST_MEMBER_ID : students[(c + i * 3) % students.length],
        images: picture ? [getSceneUrl(picture, faqId)] : [],
        sampleLikeCount: answer ? (faqId * 7) % 90 : 0,
        hasUnreadAnswer: isOwn && Boolean(answer),
        // Only every other course has tags, since not every teacher creates them.
        tag: courseId % 2 ? tag : undefined,
      }
    }),
  )
}

export const getAllFaqs = createStateGetter((state) => createFaqs(createCourses(state), getSampleAuthorIds(state)))

/** For a series, returns the questions about all its courses. */
function getFaqsOfCourse(call: ApiCall, name: string) {
  const { courseId, seriesCourseIds = [] } = getRequestedCourse(call, name)
  return getAllFaqs(call).filter((faq) => faq.courseId === courseId || seriesCourseIds.includes(faq.courseId))
}

const getOwnFaqs = (call: ApiCall) => getAllFaqs(call).filter(({ clientId }) => clientId === call.visitor?.clientId)

const countUnreadAnswers = (call: ApiCall) => getOwnFaqs(call).filter(({ hasUnreadAnswer }) => hasUnreadAnswer).length

function getRequestedFaq(call: ApiCall) {
  const faq = getAllFaqs(call).find(({ faqId }) => faqId === call.number('educationCourseFaqId'))
  if (!faq) throw new RequestError('问题不存在或已删除')
  return faq
}

const toFaqRow = (call: ApiCall, faq: CourseFaq): CourseFaqRow => ({
  educationCourseFaqId: faq.faqId,
  educationCourseId: faq.courseId,
  questionText: faq.text,
  answerText: faq.answer ?? '',
  images: faq.images.map((image) => ({ image })),
  likeNum: faq.sampleLikeCount + getMembersWithMark(call, LIKE_MARK_TYPE, faq.faqId).length,
  faqClient: { likeNum: hasMark(call, LIKE_MARK_TYPE, faq.faqId) },
  isReadReply: faq.hasUnreadAnswer && faq.clientId === call.visitor?.clientId ? 2 : 1,
  clientId: faq.clientId,
})

const paginateFaqs = (call: ApiCall, found: CourseFaq[]) => ({
  ...call.paginate(found, (faq) => toFaqRow(call, faq)),
  notReadReplyNums: countUnreadAnswers(call),
})

function setFaqLike(call: ApiCall, isUseful: boolean) {
  const { faqId } = getRequestedFaq(call)
  setMark(call, LIKE_MARK_TYPE, faqId, isUseful)
  return { likeNum: hasMark(call, LIKE_MARK_TYPE, faqId) }
}

function addFaq(call: ApiCall) {
  const { courseId } = getRequestedEnrolledCourse(call)
  const text = call.text('questionText').trim()
  if (!text) throw new RequestError('请写下你的问题')
  const images = call.records('images').map(({ image }) => String(image))
  getAllFaqs(call).unshift({
    faqId: call.state.nextId++,
    clientId: call.member.clientId,
    courseId,
    text,
    images,
    sampleLikeCount: 0,
    hasUnreadAnswer: false,
  })
}

const getSearchableText = ({ text, answer = '' }: CourseFaq) => text + answer

export const faqHandlers: RequestHandlers = {
  'GET /education/getFaqTag': (call) => {
    const tagged = getFaqsOfCourse(call, 'courseId').filter(({ tag }) => tag)
    const toTag = ({ faqId, tag }: CourseFaq) => ({
      educationCourseFaqTagId: faqId,
      name: tag,
      educationCourseFaqId: faqId,
    })
    return { data: call.paginate(tagged, toTag).data, notReadReplyNums: countUnreadAnswers(call) }
  },
  'GET /education/getFaqList': (call) => paginateFaqs(call, getFaqsOfCourse(call, 'educationCourseId')),
  'GET /education/getFaqListByClient': (call) => {
    call.requireLogin()
    return paginateFaqs(call, getOwnFaqs(call))
  },
  'GET /education/getFaq': (call) => {
    const faq = getRequestedFaq(call)
    const course = getContents(call, contentTypes.course).find(({ courseId }) => courseId === faq.courseId)
    return { ...toFaqRow(call, faq), courseName: course?.title }
  },
  /**
   * Users who are about to ask a question often type a whole sentence, so fall back to similar questions if none
   * contains all the words.
   */
  'GET /search/GetCourseFaq': (call) => {
    const about = getFaqsOfCourse(call, 'contentId')
    const found = filterByKeyword(call, about, getSearchableText)
    return paginateFaqs(call, found.length ? found : findSimilar(call, about, ({ text }) => text))
  },
  'POST /education/likeFaq': (call) => setFaqLike(call, true),
  'POST /education/unLikeFaq': (call) => setFaqLike(call, false),
  'POST /education/addFaq': addFaq,
  'POST /education/confirmReadClientFaq': (call) => {
    call.requireLogin()
    for (const faq of getOwnFaqs(call)) faq.hasUnreadAnswer = false
  },
}
