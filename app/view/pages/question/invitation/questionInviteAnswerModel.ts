import { pageOf } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { toggleRow } from '@/core/list/rows'
import { toKeyword } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'
import { isMarked } from '@/core/util/isMarked'

interface InviteeRow {
  clientId: number
  name: string
  image: string
  isMaster?: number
  /** 1 when the user has been asked to answer this question. */
  isInvite?: number
}
export interface Invitee extends InviteeRow {
  key: number
  /** The question: for another one the same user may not have been asked. */
  contentId: string
}

/** Whom the user can ask to answer the question that the screen's address names. */
export const questionInviteAnswerModel = Models.createClass({
  contentId: '',
  /** Each search has a list of its own, so that a late answer stays out of the next one. */
  users: slot<PageHelper<Invitee>>(),

  initialize() {
    this.contentId = this.getSegment(2) ?? ''
  },

  /** Loads the users whom the service proposes. */
  fetch() {
    return this.show('/invite/getInviteClient')
  },
  /** Loads the users with such a name; without one the list stays as it is. */
  async getMoreClient(text: string) {
    const keyword = toKeyword(text)
    if (keyword) await this.show('/invite/search', keyword)
  },
  show(path: string, keyword?: string) {
    const { contentId } = this
    const toInvitee = (user: InviteeRow) => ({ ...user, key: user.clientId, contentId })
    this.users = new PageHelper(this, withQuery(path, { keyword, contentId }), pageOf(toInvitee))
    this.change()
    return this.users.fetch()
  },

  getMoreClientData() {
    return this.users.get()
  },

  async invite(key: RowKey) {
    if (isMarked(this.users.getItem(key).get('isInvite'))) return
    const { contentId } = this
    await toggleRow(this.users, key, {
      mark: ['isInvite'],
      subject: { contentId, clientId: key },
      waitsForAnswer: true,
      send: () => http.post('/invite/invite', { receiveClientId: key, contentId }),
    })
  },
})
export type questionInviteAnswerModel = InstanceType<typeof questionInviteAnswerModel>
