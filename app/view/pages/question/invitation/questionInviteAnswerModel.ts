import { createPageMapper } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import { toggleRow } from '@/core/list/rows'
import { removeQuotes } from '@/core/list/SearchList'
import { withQuery } from '@/core/router/url'

interface InviteeRow {
  clientId: number
  name: string
  image: string
  isMaster?: number
  /** 1 if the user has already been invited to answer this question. */
  isInvite?: number
}
export interface Invitee extends InviteeRow {
  key: number
  /** Id of the question that the user can be invited to answer. */
  contentId: string
}

/** The users who can be invited to answer the question whose id is in the screen's URL. */
export const questionInviteAnswerModel = Models.createClass({
  contentId: '',
  /** Each search creates a new list, so that late responses to an earlier search aren't shown. */
  users: declareField<PageHelper<Invitee>>(),

  initialize() {
    this.contentId = this.getSegment(2) ?? ''
  },

  /** Loads the users whom the server suggests. */
  fetch() {
    return this.loadUsers('/invite/getInviteClient')
  },
  /** Searches for users by name. If `text` is empty, the list stays as it is. */
  async getMoreClient(text: string) {
    const keyword = removeQuotes(text)
    if (keyword) await this.loadUsers('/invite/search', keyword)
  },
  loadUsers(path: string, keyword?: string) {
    const { contentId } = this
    const toInvitee = (user: InviteeRow) => ({ ...user, key: user.clientId, contentId })
    this.users = new PageHelper(this, withQuery(path, { keyword, contentId }), createPageMapper(toInvitee))
    this.change()
    return this.users.fetch()
  },

  getMoreClientData() {
    return this.users.get()
  },

  async invite(key: RowKey) {
    if (this.users.getItem(key).get('isInvite')) return
    const { contentId } = this
    await toggleRow(this.users, key, {
      statePath: ['isInvite'],
      subject: { contentId, clientId: key },
      waitsForResponse: true,
      send: () => http.post('/invite/invite', { receiveClientId: key, contentId }),
    })
  },
})
export type questionInviteAnswerModel = InstanceType<typeof questionInviteAnswerModel>
