import type { Page } from '@/components/content/contentItem'
import { getVersionAndModel } from '@/core/device/getVersionAndModel'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import type { Rows } from '@/core/list/rows'
import { SearchList, toKeyword } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { onUserLeave } from '@/core/session/userState'
import { rec, toImmutable } from '@/core/util/immutable'
import { type CourseFaq, type Faq, type FaqItem, likeFaq, toFaq } from './courseFaq'

type FaqCache = Map<string, Faq>

/** The questions that have been on screen show at once when they are opened again. */
let singleFaqCache: FaqCache = new Map()
// They carry the user's marks. Pages that are still open go on with the old map.
onUserLeave(() => {
  singleFaqCache = new Map()
})

const toRows = ({ data, count }: Page<CourseFaq>) => ({ data: data.map(toFaq), count })

/** What students ask about courses, and what the teachers answer. */
export const universityFaqModel = Models.createClass({
  /** The course that the screen's address names. */
  contentId: '',
  /** The question that the screen's address names. */
  educationCourseFaqId: '',
  /** The page's list, once it has been asked for. */
  pageHelper: slot<PageHelper<FaqItem> | undefined>(),
  results: slot<SearchList<FaqItem>>(),
  cache: slot<FaqCache>(),
  /** The question as the only row of a list. */
  self: slot<Rows<Faq>>(),
  /** The last load of the question was refused or never answered. */
  hasFailed: false,

  initialize() {
    const contentId = this.getQueryArgv('contentId') ?? ''
    this.contentId = contentId
    this.educationCourseFaqId = this.getQueryArgv('educationCourseFaqId') ?? ''
    this.cache = singleFaqCache
    this.self = {
      getItem: () => this.getFaqData() ?? (rec({}) as unknown as Faq),
      setItem: (faq) => this.cache.set(this.educationCourseFaqId, faq),
      change: () => this.change(),
    }
    this.results = new SearchList(
      this, // This search wants its keyword encoded once more than others.
      (text) => this.open(withQuery('/search/GetCourseFaq', { keyword: encodeURIComponent(text), contentId })),
    )
  },

  open(address: string) {
    return new PageHelper(this, address, toRows)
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
  fetchMore() {
    return this.pageHelper?.fetchNext()
  },
  get() {
    return this.pageHelper?.get()
  },

  /** Tells the service that the user has seen all answers. Nobody waits for that. */
  confirmReadClientFaq() {
    return http.post('/education/confirmReadClientFaq')
  },

  // A question on its own page

  async getFaq() {
    const { educationCourseFaqId } = this
    const faq = await ask<CourseFaq>('/education/getFaq', { educationCourseFaqId })
    this.hasFailed = !faq
    if (faq) this.cache.set(educationCourseFaqId, toImmutable(toFaq(faq)))
    this.change()
  },
  /** Nothing until it has come. */
  getFaqData() {
    return this.cache.get(this.educationCourseFaqId)
  },

  /** Marks an answer as useful, or takes that back. */
  like(key: RowKey) {
    return likeFaq(this.pageHelper ?? this.self, key)
  },

  // Searching and asking

  /** Looks for questions about the course. Without a word the results stay as they are. */
  searchFaq(text: string) {
    return this.results.search(toKeyword(text))
  },
  searchFaqMore() {
    return this.results.fetchMore()
  },
  /** Nothing before the first search. */
  getFaqSearchData() {
    return this.results.list?.get()
  },

  /** Asks the course's teacher. Gives whether the service has taken the question. */
  async confirm(questionText: string, images: string[]) {
    return tell('/education/addFaq', {
      ...(await getVersionAndModel()),
      questionText,
      educationCourseId: this.contentId,
      images: images.map((image) => ({ image })),
    })
  },
})
export type universityFaqModel = InstanceType<typeof universityFaqModel>
