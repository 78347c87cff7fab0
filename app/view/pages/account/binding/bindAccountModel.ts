import { declareField, Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { logout } from '@/core/session/logout'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { BindTokenOwner, BriefBindState, ClientWithBindings, CommunityBindTicket } from '../accountTypes'
import { closeLoginFlow, isLoginFlowOnTop } from '../loginFlow'
import { findBoundLogin, type SocialApp } from './socialApps'

/** Loads, binds and unbinds the logins of the user's account: phone number, QQ and WeChat. */
export const bindAccountModel = Models.createClass({
  client: declareField<LoadedRecord<Partial<ClientWithBindings>>>(),
  bindMessage: undefined as BriefBindState | undefined,

  /** The login that the user has just authorized in QQ or WeChat. */
  ticket: declareField<CommunityBindTicket | undefined>(),

  initialize() {
    const toBound = ({ client }: { client: ClientWithBindings }) => ({ communityBind: [], ...client })
    this.client = new LoadedRecord(this, '/bind/getCommunityBind', {}, toBound)
    // Until the bindings are loaded, show the user's record from the session.
    this.client.set(new loginClientModel().get() as Immutable<Partial<ClientWithBindings>>)
  },

  get() {
    return this.client.get()
  },
  /** Whether the app knows which logins are bound. Before the first response, it may know only the user's id. */
  areBindingsLoaded() {
    return this.get().has('communityBind')
  },
  getBindMessage() {
    return this.bindMessage
  },

  /**
   * Loads the bindings, and resolves to the QQ or WeChat login that is bound to the account. Resolves to null if there
   * is none, and to undefined if the request failed or the user has opened another page meanwhile.
   */
  async fetchBoundLogin(app: SocialApp) {
    if (await page.loadBeforeOpening(this.client.fetchOnTap())) return findBoundLogin(this.get(), app) ?? null
  },

  /** Loads the bindings. Call it after each change: the functions that bind and unbind don't update `client`. */
  fetch() {
    return this.client.fetch()
  },

  /** Loads whether the user has bound a phone number, QQ and WeChat. */
  async fetchIsBind(next?: (state: BriefBindState) => void) {
    const state = await fetchData<BriefBindState>('/bind/GetBriefCommunityBind')
    if (!state) return
    this.bindMessage = state
    this.change()
    next?.(state)
  },

  // Functions for the phone number. `securityCode` is a token that proves that the number is the user's.

  async bindPhone(securityCode: string, password: string) {
    if (!(await sendToServer('/bind/bindPhone', { securityCode, password }))) return
    message('绑定成功')
    await closeLoginFlow('phone bound')
  },

  /**
   * Replaces the bound phone number, and logs the user out: they have to log in with the new number. If the logout
   * fails, the page closes all the same, since the number has already been changed.
   */
  async changePhone(securityCode: string) {
    if (!(await sendToServer('/bind/modBindPhone', { securityCode }))) return
    message('更换手机号成功')
    await logout()
    if (isLoginFlowOnTop()) await page.backToTop('index')
  },

  unbindPhone: () => sendToServer.get('/bind/unbindPhone'),

  // Functions for social logins. Despite their names, `bindQQ`, `bindWX`, `bindQQ2` and `bindWX2` don't bind a login:
  // they exchange the credential from QQ or WeChat for a token. With this token, `checkBindToken` returns the account
  // that already uses the login, and `bindCommunity` binds the login.

  bindQQ: (access_token: string) => fetchData.onTap<string>('/bind/qqAppBind', { access_token }),
  bindWX: (code: string) => fetchData.onTap<string>('/bind/wxAppBind', { code }),
  bindQQ2: (access_token: string) => fetchData.onTap<CommunityBindTicket>('/v2/bind/qqAppBind', { access_token }),
  bindWX2: (code: string) => fetchData.onTap<CommunityBindTicket>('/v2/bind/wxAppBind', { code }),
  checkBindToken: (token: string) => fetchData.onTap<BindTokenOwner | null>('/bind/checkBindToken', { token }),
  bindCommunity: (token: string) => sendToServer.get('/bind/bindCommunity', { token }),
  /** `type` is 1 for QQ, 2 for WeChat. */
  unbindCommunity: (type: number) => sendToServer.get('/bind/unbindCommunity', { type }),

  /**
   * Exchanges the credential from QQ or WeChat for a `ticket`, which is needed to bind that app to the user's account.
   * There is no retry: the server accepts each credential only once.
   */
  async fetchTicket(app: SocialApp, credential: string) {
    this.ticket = await (app === 'qq' ? this.bindQQ2 : this.bindWX2)(credential)
    this.change()
    return Boolean(this.ticket)
  },
})
export type bindAccountModel = InstanceType<typeof bindAccountModel>
