import { createPageMapper } from '@/components/content/contentItem'
import { getVersionAndModel } from '@/core/device/getVersionAndModel'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { removeQuotes, SearchList } from '@/core/list/SearchList'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { sendOnce } from '@/core/page/sendOnce'
import { withQuery } from '@/core/router/url'
import { type FaqItem, toFaq, toggleUsefulMark } from './courseFaq'

const getSharedFaq = createSharedStateGetter(
  (owner, educationCourseFaqId) => new LoadedRecord(owner, '/education/getFaq', { educationCourseFaqId }, toFaq),
)

/** Questions about courses with the teachers' answers, for all pages that show, search or ask them. */
export const universityFaqModel = Models.createClass({
  /** Id of the course from the page's URL, if there is one. */
  contentId: '',
  /** Id of the question from the page's URL, if there is one. */
  educationCourseFaqId: '',
  /** The list of questions that the page shows; undefined until `fetch` or `fetchByClient` is called. */
  pageHelper: declareField<PageHelper<FaqItem> | undefined>(),
  results: declareField<SearchList<FaqItem>>(),
  /** The question whose id is in the page's URL. */
  faq: declareField<ReturnType<typeof getSharedFaq>>(),

  initialize() {
    const contentId = this.getQueryArgv('contentId') ?? ''
    this.contentId = contentId
    this.educationCourseFaqId = this.getQueryArgv('educationCourseFaqId') ?? ''
    this.faq = getSharedFaq(this, this.educationCourseFaqId)
    // This endpoint expects a keyword that is URL-encoded twice. `withQuery` encodes it only once.
    this.results = new SearchList(this, (text) =>
      this.createList(withQuery('/search/GetCourseFaq', { keyword: encodeURIComponent(text), contentId })),
    )
  },

  createList(address: string) {
    return new PageHelper(this, address, createPageMapper(toFaq))
  },

  /** Loads the questions about the course whose id is in the page's URL. */
  fetch() {
    this.pageHelper ??= this.createList(withQuery('/education/getFaqList', { educationCourseId: this.contentId }))
    return this.pageHelper.fetch()
  },
  /** Loads the user's own questions about all courses. */
  fetchByClient() {
    this.pageHelper ??= this.createList('/education/getFaqListByClient')
    return this.pageHelper.fetch()
  },
  get() {
    return this.pageHelper?.get()
  },

  /**
   * Tells the server that the user has read all answers. Errors are ignored: the answers then count as unread until the
   * next visit.
   */
  confirmReadClientFaq() {
    return http.post('/education/confirmReadClientFaq')
  },

  /** Loads the question whose id is in the page's URL. `getFaqData` returns it afterwards. */
  getFaq() {
    return this.faq.fetch()
  },
  /** Returns an empty record until the question is loaded. */
  getFaqData() {
    return this.faq.get()
  },

  like(key: RowKey) {
    return toggleUsefulMark(this.pageHelper ?? this.faq, key)
  },

  /** If the text is blank, the previous search results stay. */
  searchFaq(text: string) {
    return this.results.search(removeQuotes(text))
  },
  /** Returns the search results, or undefined before the first search. */
  getFaqSearchData() {
    return this.results.list?.get()
  },

  /** Sends a question to the course's teacher. Resolves to true if the question was saved. */
  async confirm(questionText: string, images: string[]) {
    const question = {
      ...(await getVersionAndModel()),
      questionText,
      educationCourseId: this.contentId,
      images: images.map((image) => ({ image })),
    }
    return Boolean(await sendOnce('/education/addFaq', question, '/universityFaqClientList'))
  },
})
export type universityFaqModel = InstanceType<typeof universityFaqModel>
