import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { logout } from '@/core/session/logout'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import type { BindTokenOwner, BoundClient, BriefBindState, CommunityBindTicket } from '../accountTypes'
import { isInLoginFlow, leaveLogin } from '../loginFlow'
import { boundLogin, type SocialApp } from './socialApps'

/** What is bound to the user's account: a phone, a QQ and a WeChat login. */
export const bindAccountModel = Models.createClass({
  client: slot<LoadedRecord<Partial<BoundClient>>>(),
  bindMessage: undefined as BriefBindState | undefined,

  /** A login that the user has just proven, and who uses it so far. */
  ticket: slot<CommunityBindTicket | undefined>(),

  initialize() {
    const toBound = ({ client }: { client: BoundClient }) => ({ communityBind: [], ...client })
    this.client = new LoadedRecord(this, '/bind/getCommunityBind', {}, toBound)
    // What the session knows shows at once.
    this.client.set(new loginClientModel().get() as Immutable<Partial<BoundClient>>)
  },

  get() {
    return this.client.get()
  },
  /** Some sessions know no more than who the user is. */
  isKnown() {
    return this.get().has('communityBind')
  },
  getBindMessage() {
    return this.bindMessage
  },

  /**
   * The login of the app that is bound now, null when there is none. What the session knows shows at once, but may be out
   * of date: whoever changes a binding waits for the fresh state. Nothing when it doesn't come.
   */
  async findLogin(app: SocialApp) {
    if (await page.waitFor(this.client.fetchOnTap())) return boundLogin(this.get(), app) ?? null
  },

  /** A page that changes a binding fetches again by itself. */
  fetch() {
    return this.client.fetch()
  },

  /** `next` gets the answer; after a refusal, of which the user reads, it does not run. */
  async fetchIsBind(next?: (state: BriefBindState) => void) {
    const state = await ask<BriefBindState>('/bind/GetBriefCommunityBind')
    if (!state) return
    this.bindMessage = state
    this.change()
    next?.(state)
  },

  // The phone. The security code proves that it is the user's.

  async bindPhone(securityCode: string, password: string) {
    if (!(await tell('/bind/bindPhone', { securityCode, password }))) return
    message('绑定成功')
    await leaveLogin('phone bound')
  },

  /** The user logs in anew with the new phone. Where the logout fails, the phone is changed all the same. */
  async changePhone(securityCode: string) {
    if (!(await tell('/bind/modBindPhone', { securityCode }))) return
    message('更换手机号成功')
    await logout()
    if (isInLoginFlow()) await page.backToTop('index')
  },

  unbindPhone: () => tell.get('/bind/unbindPhone'),

  // Social logins. Each is proven first, which gives a token that binds it.

  bindQQ: (access_token: string) => ask.onTap<string>('/bind/qqAppBind', { access_token }),
  bindWX: (code: string) => ask.onTap<string>('/bind/wxAppBind', { code }),
  bindQQ2: (access_token: string) => ask.onTap<CommunityBindTicket>('/v2/bind/qqAppBind', { access_token }),
  bindWX2: (code: string) => ask.onTap<CommunityBindTicket>('/v2/bind/wxAppBind', { code }),
  checkBindToken: (token: string) => ask.onTap<BindTokenOwner | null>('/bind/checkBindToken', { token }),
  bindCommunity: (token: string) => tell.get('/bind/bindCommunity', { token }),
  /** 1 QQ, 2 WeChat. */
  unbindCommunity: (type: number) => tell.get('/bind/unbindCommunity', { type }),

  /** Resolves to whether there is one now. A credential serves once, so there is no second try. */
  async fetchTicket(app: SocialApp, credential: string) {
    this.ticket = await (app === 'qq' ? this.bindQQ2 : this.bindWX2)(credential)
    this.change()
    return Boolean(this.ticket)
  },
})
export type bindAccountModel = InstanceType<typeof bindAccountModel>
