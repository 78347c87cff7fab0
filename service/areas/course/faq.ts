import type { CourseFaq as CourseFaqRow } from '@/view/pages/courseCommunity/faq/courseFaq'
import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { scene } from '../../pictures/addresses'
import { type Course, kinds } from '../../records'
import { courseAt, ownCourseAt } from '../../shared/courses'
import { matching, similar } from '../../shared/keyword'
import { bakersIn, contentsOf, SAMPLE_MEMBER } from '../../shared/lookup'
import { has, setMark, whoDid } from '../../shared/marks'
import { createCourses } from './courses'
import { sampleFaqs } from './sampleFaqs'

/** A question about a course. */
export interface CourseFaq {
  faqId: number
  courseId: number
  /** Who has asked. */
  clientId: number
  text: string
  answer?: string
  images: string[]
  /** How many found the answer useful before this start. */
  formerLikes: number
  /** Who has asked has not seen the answer. */
  isNew: boolean
  /** Stands for the question among the course's tags. */
  tag?: string
}

const FIRST_ID = 8701
/** The course in which the sample member has asked something. */
const OWN_COURSE = 8512
const USEFUL = 'course/useful'

function createFaqs(courses: Course[], students: number[]) {
  return courses.flatMap(({ courseId }, c) =>
    sampleFaqs.map(({ tag, text, answer, picture }, i): CourseFaq => {
      const faqId = FIRST_ID + c * sampleFaqs.length + i
      const isOwn = courseId === OWN_COURSE && i % 8 === 3
      return {
        faqId,
        courseId,
        text,
        answer,
        clientId: isOwn ? SAMPLE_MEMBER : students[(c + i * 3) % students.length],
        images: picture ? [scene(picture, faqId)] : [],
        formerLikes: answer ? (faqId * 7) % 90 : 0,
        isNew: isOwn && Boolean(answer),
        // Not every teacher has made tags.
        tag: courseId % 2 ? tag : undefined,
      }
    }),
  )
}

/** All questions about courses, the newest first. */
export const faqs = ownState((state) => createFaqs(createCourses(state), bakersIn(state)))

/** Those about a course, or about all courses of a series. */
function faqsAbout(call: Call, name: string) {
  const { courseId, parts = [] } = courseAt(call, name)
  return faqs(call).filter((faq) => faq.courseId === courseId || parts.includes(faq.courseId))
}

const ownFaqs = (call: Call) => faqs(call).filter(({ clientId }) => clientId === call.visitor?.clientId)

const notReadReplyNums = (call: Call) => ownFaqs(call).filter(({ isNew }) => isNew).length

function faqAt(call: Call) {
  const faq = faqs(call).find(({ faqId }) => faqId === call.number('educationCourseFaqId'))
  if (!faq) throw new Refusal('问题不存在或已删除')
  return faq
}

const faqRow = (call: Call, faq: CourseFaq): CourseFaqRow => ({
  educationCourseFaqId: faq.faqId,
  educationCourseId: faq.courseId,
  questionText: faq.text,
  answerText: faq.answer ?? '',
  images: faq.images.map((image) => ({ image })),
  likeNum: faq.formerLikes + whoDid(call, USEFUL, faq.faqId).length,
  faqClient: { likeNum: has(call, USEFUL, faq.faqId) },
  isReadReply: faq.isNew && faq.clientId === call.visitor?.clientId ? 2 : 1,
  clientId: faq.clientId,
})

const faqPage = (call: Call, found: CourseFaq[]) => ({
  ...call.page(found, (faq) => faqRow(call, faq)),
  notReadReplyNums: notReadReplyNums(call),
})

function like(call: Call, isUseful: boolean) {
  const { faqId } = faqAt(call)
  setMark(call, USEFUL, faqId, isUseful)
  return { likeNum: has(call, USEFUL, faqId) }
}

function addFaq(call: Call) {
  const { courseId } = ownCourseAt(call)
  const text = call.text('questionText').trim()
  if (!text) throw new Refusal('请写下你的问题')
  const images = call.records('images').map(({ image }) => String(image))
  faqs(call).unshift({
    faqId: call.state.nextId++,
    clientId: call.member.clientId,
    courseId,
    text,
    images,
    formerLikes: 0,
    isNew: false,
  })
}

const wordsOf = ({ text, answer = '' }: CourseFaq) => text + answer

export const faqAnswers: Answers = {
  'GET /education/getFaqTag': (call) => {
    const tagged = faqsAbout(call, 'courseId').filter(({ tag }) => tag)
    const toTag = ({ faqId, tag }: CourseFaq) => ({
      educationCourseFaqTagId: faqId,
      name: tag,
      educationCourseFaqId: faqId,
    })
    return { data: call.page(tagged, toTag).data, notReadReplyNums: notReadReplyNums(call) }
  },
  'GET /education/getFaqList': (call) => faqPage(call, faqsAbout(call, 'educationCourseId')),
  'GET /education/getFaqListByClient': (call) => {
    call.requireLogin()
    return faqPage(call, ownFaqs(call))
  },
  'GET /education/getFaq': (call) => {
    const faq = faqAt(call)
    const course = contentsOf(call, kinds.course).find(({ courseId }) => courseId === faq.courseId)
    return { ...faqRow(call, faq), courseName: course?.title }
  },
  /** Who is about to ask searches with a whole sentence. */
  'GET /search/GetCourseFaq': (call) => {
    const about = faqsAbout(call, 'contentId')
    const found = matching(call, about, wordsOf)
    return faqPage(call, found.length ? found : similar(call, about, ({ text }) => text))
  },
  'POST /education/likeFaq': (call) => like(call, true),
  'POST /education/unLikeFaq': (call) => like(call, false),
  'POST /education/addFaq': addFaq,
  'POST /education/confirmReadClientFaq': (call) => {
    call.requireLogin()
    for (const faq of ownFaqs(call)) faq.isNew = false
  },
}
