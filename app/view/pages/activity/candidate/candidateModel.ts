import { Models, slot } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { withQuery } from '@/core/router/url'
import { type ActivityEntry, voteRow } from '@/view/shared/activity'
import { readEntries } from '../entryLists'

/** A shortlist comes whole. */
const MOST = 99

const read = readEntries(({ contentId }) => `/recipe/${contentId}`)

/** The shortlisted recipes of the contest that the screen's address names. */
export const candidateModel = Models.createClass({
  list: slot<PageHelper<ActivityEntry>>(),

  initialize() {
    const query = { contentId: this.getSegment(2), listMode: 'candidate' }
    this.list = new PageHelper(this, withQuery('/activity/getCandidateComponent', query), read, { pageSize: MOST })
  },

  fetch() {
    return this.list.fetch()
  },
  /** Votes for the entry with the key. */
  likeCandidateComponent(key: RowKey) {
    return voteRow(this.list, key, key)
  },
  getCandidateComponentData() {
    return this.list.get()
  },
})
export type candidateModel = InstanceType<typeof candidateModel>
