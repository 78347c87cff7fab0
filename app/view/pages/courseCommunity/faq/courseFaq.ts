import { toImageEntries } from '@/components/content/contentItem'
import { http } from '@/core/http/http'
import type { RowKey } from '@/core/list/PageHelper'
import { type RowStore, toggleRow } from '@/core/list/rows'
import { page } from '@/core/page/page'
import type { Immutable } from '@/core/util/immutable'

/** A question that a user has asked about a course, as the server sends it. */
export interface CourseFaq {
  educationCourseFaqId: number
  educationCourseId: number
  questionText: string
  /** The teacher's answer as HTML; empty until the teacher has answered. */
  answerText?: string
  images?: { image: string }[]
  /** Number of users who have marked the answer as useful. */
  likeNum: number
  /** `likeNum` is 1 if the current user has marked the answer as useful, otherwise 0. */
  faqClient?: { likeNum: number }
  /** 2 if the current user has asked the question and hasn't read the answer yet. */
  isReadReply?: number
  /** Id of the user who has asked the question. */
  clientId: number
  /** Name of the course. The server sends it only with a single question, not in lists. */
  courseName?: string
}

export const getFaqLink = (id: number) => `/universityFaq?educationCourseFaqId=${id}`

export const toFaq = (faq: CourseFaq) => ({
  ...faq,
  key: faq.educationCourseFaqId,
  link: getFaqLink(faq.educationCourseFaqId),
  images: toImageEntries(faq.images?.map(({ image }) => image)),
})

export type FaqItem = ReturnType<typeof toFaq>
export type Faq = Immutable<FaqItem>

export async function toggleUsefulMark(rows: RowStore<Faq>, key: RowKey) {
  if (!page.checkLogin()) return
  const clientId = rows.getItem(key).get('clientId')
  await toggleRow(rows, key, {
    statePath: ['faqClient', 'likeNum'],
    countPath: ['likeNum'],
    subject: { educationCourseFaqId: key },
    async send(isMarked) {
      const path = isMarked ? '/education/unLikeFaq' : '/education/likeFaq'
      const response = await http.post<CourseFaq['faqClient']>(path, { clientId, educationCourseFaqId: key })
      return response.code === 0 ? { ...response, data: { faqClient: response.data } } : response
    },
  })
}
