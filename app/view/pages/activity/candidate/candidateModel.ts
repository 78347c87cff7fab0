import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { type ActivityEntry, voteForEntry } from '@/view/shared/activity'
import { createEntriesParser } from '../entryLists'

/** Large enough to load the whole shortlist with one request. */
const SHORTLIST_PAGE_SIZE = 99

const parseEntries = createEntriesParser(({ contentId }) => `/recipe/${contentId}`)

/** The shortlisted recipes of a contest. The contest's id comes from the screen's URL. */
export const candidateModel = Models.createClass({
  list: declareField<PageHelper<ActivityEntry>>(),

  initialize() {
    const query = { contentId: this.getSegment(2), listMode: 'candidate' }
    this.list = new PageHelper(this, withQuery('/activity/getCandidateComponent', query), parseEntries, {
      pageSize: SHORTLIST_PAGE_SIZE,
    })
  },

  fetch() {
    return this.list.fetch()
  },
  likeCandidateComponent(key: RowKey) {
    return voteForEntry(this.list, key, key)
  },
  getCandidateComponentData() {
    return this.list.get()
  },
})
export type candidateModel = InstanceType<typeof candidateModel>
