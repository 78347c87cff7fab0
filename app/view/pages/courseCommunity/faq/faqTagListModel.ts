import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { faqLink } from './courseFaq'

/** A word or two that stand for a question that many have. */
interface FaqTagRow {
  educationCourseFaqTagId: number
  name: string
  educationCourseFaqId: number
}

interface FaqTagAnswer {
  data: FaqTagRow[]
  notReadReplyNums?: number
}

export interface FaqTag {
  key: number
  /** May have line breaks. */
  name: string
  link: string
}

const PAGE_SIZE = 20

const toTag = ({ educationCourseFaqTagId, name, educationCourseFaqId }: FaqTagRow): FaqTag => ({
  key: educationCourseFaqTagId,
  name,
  link: faqLink(educationCourseFaqId),
})

/** What is asked most about the course that the screen's address names. Many courses have no tags. */
export const faqTagListModel = Models.createClass({
  pageHelper: slot<PageHelper<FaqTag>>(),
  /** How many answers to their own questions the user has not seen. */
  notReadReplyNums: 0,

  initialize() {
    const address = withQuery('/education/getFaqTag', { courseId: this.getQueryArgv('contentId') })
    const toRows = ({ data, notReadReplyNums = 0 }: FaqTagAnswer) => {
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
  /** The service has none. */
  isEmpty() {
    const tags = this.getData()
    return tags.get('data').isEmpty() && !tags.get('hasMore')
  },
})
export type faqTagListModel = InstanceType<typeof faqTagListModel>
