import type { BindTokenOwner, BriefBindState, CommunityBindTicket } from '@/view/pages/account/accountTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getQrCodeUrl } from '../../pictures/pictureUrls'
import type { SocialLogin } from '../../records'
import { toOwnProfile } from '../../shared/rows'
import { createStateGetter } from '../../stateGetters'
import { createProofToken, findMemberByPhone } from './phones'
import { getProofTokens } from './proofTokens'
import { findMemberBySocialLogin, getSocialLogin, QQ_TYPE, type SocialApp, WECHAT_TYPE } from './socialUsers'

function getBindingFlags({ member }: ApiCall): BriefBindState {
  const isBound = (app: SocialApp) => member.socialLogins.some(({ type }) => type === app)
  return { isBindPhone: member.phone !== '', isBindQq: isBound(QQ_TYPE), isBindWeixin: isBound(WECHAT_TYPE) }
}

/** Binds the phone number that the user has just verified by SMS code. */
function bindPhone(call: ApiCall) {
  const { state, member } = call
  const phone = getProofTokens(call).phones.get(call.text('securityCode'))
  if (!phone) throw new RequestError('验证已过期，请重新获取验证码')
  const owner = findMemberByPhone(state, phone)
  if (owner && owner !== member) throw new RequestError('该手机号已绑定其他帐号')
  Object.assign(member, phone)
}

// Binding a social login takes two requests: the first verifies the login and returns a token, the second sends this
// token to bind the login.

function createBindToken(call: ApiCall, app: SocialApp, code: string) {
  call.requireLogin()
  const socialLogin = getSocialLogin(app, code)
  const token = createProofToken()
  getProofTokens(call).socialLogins.set(token, socialLogin)
  return token
}

const createBindUrl = (call: ApiCall, app: SocialApp, code: string) =>
  `https://www.panquo.test/bind?token=${encodeURIComponent(createBindToken(call, app, code))}`

function findOtherMemberWithLogin({ state, member }: ApiCall, socialLogin: SocialLogin) {
  const owner = findMemberBySocialLogin(state, socialLogin)
  return owner === member ? undefined : owner
}

function createBindTicket(call: ApiCall, app: SocialApp, code: string): CommunityBindTicket {
  const token = createBindToken(call, app, code)
  const owner = findOtherMemberWithLogin(call, getVerifiedSocialLogin(call, token))
  return { token, clientName: owner?.name ?? '', clientImage: owner?.image ?? '' }
}

function getVerifiedSocialLogin(call: ApiCall, token: string) {
  const socialLogin = getProofTokens(call).socialLogins.get(token)
  if (!socialLogin) throw new RequestError('授权已过期，请重新授权')
  return socialLogin
}

/**
 * Binds the verified social login to the current member. This removes the login from the account that used it before,
 * and replaces the member's previous login of the same app.
 */
function bindCommunity(call: ApiCall) {
  const { member } = call
  const socialLogin = getVerifiedSocialLogin(call, call.text('token'))
  const owner = findOtherMemberWithLogin(call, socialLogin)
  if (owner) owner.socialLogins = owner.socialLogins.filter(({ openId }) => openId !== socialLogin.openId)
  member.socialLogins = [...member.socialLogins.filter(({ type }) => type !== socialLogin.type), socialLogin]
  getProofTokens(call).socialLogins.delete(call.text('token'))
}

/** Ids of the members who follow Panquo's official WeChat account and get messages from it. */
const getWechatFollowerIds = createStateGetter(() => new Set([12]))

export const bindingHandlers: RequestHandlers = {
  'GET /bind/getCommunityBind': ({ state, member }) => ({ client: toOwnProfile(state, member) }),
  'GET /bind/getBriefCommunityBind': getBindingFlags,
  'GET /bind/GetBriefCommunityBind': getBindingFlags,

  'POST /bind/bindPhone': (call) => {
    bindPhone(call)
    call.member.password = call.text('password')
  },
  'POST /bind/modBindPhone': bindPhone,
  'GET /bind/unbindPhone': ({ member }) => {
    if (!member.socialLogins.length) throw new RequestError('请先绑定QQ或微信')
    member.phone = ''
  },

  'GET /bind/qqAppBind': (call) => createBindUrl(call, QQ_TYPE, call.text('access_token')),
  'GET /bind/wxAppBind': (call) => createBindUrl(call, WECHAT_TYPE, call.text('code')),
  'GET /v2/bind/qqAppBind': (call) => createBindTicket(call, QQ_TYPE, call.text('access_token')),
  'GET /v2/bind/wxAppBind': (call) => createBindTicket(call, WECHAT_TYPE, call.text('code')),
  'GET /bind/checkBindToken': (call): BindTokenOwner => {
    const socialLogin = getVerifiedSocialLogin(call, call.text('token'))
    return { type: socialLogin.type, name: findOtherMemberWithLogin(call, socialLogin)?.name ?? '' }
  },
  'GET /bind/bindCommunity': bindCommunity,
  'GET /bind/unbindCommunity': (call) => {
    const { member } = call
    const left = member.socialLogins.filter(({ type }) => type !== call.number('type'))
    if (!left.length && !member.phone) throw new RequestError('请先绑定手机号')
    member.socialLogins = left
  },

  'GET /weixin/bindWx': ({ member }) => ({ qrCodeUrl: getQrCodeUrl(member.clientId) }),
  'GET /weixin/getByBindWx': (call) => ({
    data: getWechatFollowerIds(call).has(call.member.clientId) ? { weixinBindId: call.member.clientId } : {},
  }),
  'GET /weixin/delByBindWx': (call) => void getWechatFollowerIds(call).delete(call.member.clientId),
}
