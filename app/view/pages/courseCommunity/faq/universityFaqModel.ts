import { type Page, pageOf } from '@/components/content/contentItem'
import { getVersionAndModel } from '@/core/device/getVersionAndModel'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { sendOnce } from '@/core/sending/sendOnce'
import { type CourseFaq, type FaqItem, likeFaq, toFaq } from './courseFaq'

const openFaq = lasting(
  (owner, educationCourseFaqId) => new LoadedRecord(owner, '/education/getFaq', { educationCourseFaqId }, toFaq),
)

/** What students ask about courses, and what the teachers answer. */
export const universityFaqModel = Models.createClass({
  /** The course that the screen's address names. */
  contentId: '',
  /** The question that the screen's address names. */
  educationCourseFaqId: '',
  /** The page's list, once it has been asked for. */
  pageHelper: slot<PageHelper<FaqItem> | undefined>(),
  results: slot<SearchList<FaqItem>>(),
  /** The question on its own page. */
  faq: slot<ReturnType<typeof openFaq>>(),

  initialize() {
    const contentId = this.getQueryArgv('contentId') ?? ''
    this.contentId = contentId
    this.educationCourseFaqId = this.getQueryArgv('educationCourseFaqId') ?? ''
    this.faq = openFaq(this, this.educationCourseFaqId)
    this.results = new SearchList(
      this, // This search wants its keyword encoded once more than others.
      (text) => this.open(withQuery('/search/GetCourseFaq', { keyword: encodeURIComponent(text), contentId })),
    )
  },

  open(address: string) {
    return new PageHelper(this, address, pageOf(toFaq))
  },

  // The list of a page

  /** Loads the questions about the course. */
  fetch() {
    this.pageHelper ??= this.open(withQuery('/education/getFaqList', { educationCourseId: this.contentId }))
    return this.pageHelper.fetch()
  },
  /** Loads what the user has asked about any course. */
  fetchByClient() {
    this.pageHelper ??= this.open('/education/getFaqListByClient')
    return this.pageHelper.fetch()
  },
  get() {
    return this.pageHelper?.get()
  },

  /** Tells the service that the user has seen all answers. Nobody waits for that. */
  confirmReadClientFaq() {
    return http.post('/education/confirmReadClientFaq')
  },

  // A question on its own page

  getFaq() {
    return this.faq.fetch()
  },
  /** Has no members until it has come. */
  getFaqData() {
    return this.faq.get()
  },

  /** Marks an answer as useful, or takes that back. */
  like(key: RowKey) {
    return likeFaq(this.pageHelper ?? this.faq, key)
  },

  // Searching and asking

  /** Looks for questions about the course. Without a word the results stay as they are. */
  searchFaq(text: string) {
    return this.results.search(toKeyword(text))
  },
  /** Nothing before the first search. */
  getFaqSearchData() {
    return this.results.list?.get()
  },

  /** Asks the course's teacher, once. Gives whether the question stands. */
  async confirm(questionText: string, images: string[]) {
    const { contentId } = this
    const question = { questionText, educationCourseId: contentId, images: images.map((image) => ({ image })) }
    const device = await getVersionAndModel()
    const sent = await sendOnce<unknown, typeof question>(`question about course ${contentId}`, {
      words: question,
      title: questionText,
      isKept: true,
      send: () => http.post('/education/addFaq', { ...device, ...question }),
      find: (_isNew, words) => this.findOwn(words),
    })
    return Boolean(sent)
  },
  /** The user's own question with these words and pictures that waits for its answer; null when there is none. */
  async findOwn({ questionText, images }: { questionText: string; images: { image: string }[] }) {
    const own = await ask.onTap<Page<CourseFaq> | null>('/education/getFaqListByClient', { pageIndex: 0, pageSize: 10 })
    if (own === undefined) return
    const isThis = (faq: CourseFaq) =>
      String(faq.educationCourseId) === this.contentId &&
      faq.questionText === questionText.trim() &&
      String(faq.images?.map(({ image }) => image) ?? []) === String(images.map(({ image }) => image)) &&
      !faq.answerText
    return own?.data.find(isThis) ?? null
  },
})
export type universityFaqModel = InstanceType<typeof universityFaqModel>
