import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { getFaqLink } from './courseFaq'

/** A tag as the server sends it: a few words that stand for a frequent question. */
interface CourseFaqTag {
  educationCourseFaqTagId: number
  name: string
  educationCourseFaqId: number
}

interface FaqTagResponse {
  data: CourseFaqTag[]
  notReadReplyNums?: number
}

export interface FaqTag {
  key: number
  /** The tag's text. It can contain line breaks. */
  name: string
  link: string
}

const PAGE_SIZE = 20

const toTag = ({ educationCourseFaqTagId, name, educationCourseFaqId }: CourseFaqTag): FaqTag => ({
  key: educationCourseFaqTagId,
  name,
  link: getFaqLink(educationCourseFaqId),
})

/** Tags for frequent questions about the course whose id is in the page's URL. Many courses have no tags. */
export const faqTagListModel = Models.createClass({
  pageHelper: declareField<PageHelper<FaqTag>>(),
  /** Number of answers to the user's own questions that the user hasn't read yet. */
  notReadReplyNums: 0,

  initialize() {
    const address = withQuery('/education/getFaqTag', { courseId: this.getQueryArgv('contentId') })
    const toRows = ({ data, notReadReplyNums = 0 }: FaqTagResponse) => {
      this.notReadReplyNums = notReadReplyNums
      const named = data.filter(({ name }) => name)
      return { data: named.map(toTag), pageSize: named.length && data.length }
    }
    this.pageHelper = new PageHelper(this, address, toRows, { pageSize: PAGE_SIZE })
  },

  fetch() {
    return this.pageHelper.fetch()
  },
  getData() {
    return this.pageHelper.get()
  },
  /** Returns true if the course has no tags, and false while that is unknown. */
  isEmpty() {
    const tags = this.getData()
    return tags.get('data').isEmpty() && !tags.get('hasMore')
  },
})
export type faqTagListModel = InstanceType<typeof faqTagListModel>
