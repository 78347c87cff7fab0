import { toImageEntries } from '@/components/content/contentItem'
import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { type Rows, toggleRow } from '@/core/list/rows'
import { page } from '@/core/page/page'
import type { Immutable } from '@/core/util/immutable'

/** What a student has asked about a course, as the service sends it. */
export interface CourseFaq {
  educationCourseFaqId: number
  educationCourseId: number
  questionText: string
  /** The teacher's answer as HTML, once there is one. */
  answerText?: string
  images?: { image: string }[]
  /** How many find the answer useful. */
  likeNum: number
  /** Its `likeNum` is 1 when the viewer does. */
  faqClient?: { likeNum: number }
  /** 2 while the viewer, who has asked, has not seen the answer. */
  isReadReply?: number
  /** Who has asked. */
  clientId: number
  /** Comes with a single question. */
  courseName?: string
}

export const faqLink = (id: number) => `/universityFaq?educationCourseFaqId=${id}`

export const toFaq = (faq: CourseFaq) => ({
  ...faq,
  key: faq.educationCourseFaqId,
  link: faqLink(faq.educationCourseFaqId),
  images: toImageEntries(faq.images?.map(({ image }) => image)),
})

export type FaqItem = ReturnType<typeof toFaq>
export type Faq = Immutable<FaqItem>

/** Marks the answer to a question as useful, or takes that back. */
export async function likeFaq(rows: Rows<Faq>, key: RowKey) {
  if (!page.checkLogin()) return
  const clientId = rows.getItem(key).get('clientId')
  await toggleRow(rows, key, {
    mark: ['faqClient', 'likeNum'],
    count: ['likeNum'],
    subject: { educationCourseFaqId: key },
    async send(isMarked) {
      const path = isMarked ? '/education/unLikeFaq' : '/education/likeFaq'
      const answer = await http.post<CourseFaq['faqClient']>(path, { clientId, educationCourseFaqId: key })
      return answer.code === 0 ? { ...answer, data: { faqClient: answer.data } } : answer
    },
  })
}
