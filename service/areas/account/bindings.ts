import type { BindTokenOwner, BriefBindState, CommunityBindTicket } from '@/view/pages/account/accountTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { qrCode } from '../../pictures/addresses'
import type { SocialBind } from '../../records'
import { ownRecord } from '../../shared/rows'
import { createSecret, ownerOf } from './phones'
import { proofs } from './proofs'
import { ownerOfSocial, QQ, type SocialApp, socialUser, WECHAT } from './socialUsers'

function briefBinds({ member }: Call): BriefBindState {
  const isBound = (app: SocialApp) => member.binds.some(({ type }) => type === app)
  return { isBindPhone: member.phone !== '', isBindQq: isBound(QQ), isBindWeixin: isBound(WECHAT) }
}

/** The phone that was proven for this request. */
function bindPhone(call: Call) {
  const { state, member } = call
  const phone = proofs(call).phones.get(call.text('securityCode'))
  if (!phone) throw new Refusal('验证已过期，请重新获取验证码')
  const owner = ownerOf(state, phone)
  if (owner && owner !== member) throw new Refusal('该手机号已绑定其他帐号')
  Object.assign(member, phone)
}

// A social login is proven first, which gives a token; binding it takes the token.

function createToken(call: Call, app: SocialApp, code: string) {
  call.requireLogin()
  const bind = socialUser(app, code)
  const token = createSecret()
  proofs(call).socialLogins.set(token, bind)
  return token
}

const bindAddress = (call: Call, app: SocialApp, code: string) =>
  `https://www.panquo.test/bind?token=${encodeURIComponent(createToken(call, app, code))}`

/** Who loses the social login when the member binds it. */
function otherOwner({ state, member }: Call, bind: SocialBind) {
  const owner = ownerOfSocial(state, bind)
  return owner === member ? undefined : owner
}

function bindTicket(call: Call, app: SocialApp, code: string): CommunityBindTicket {
  const token = createToken(call, app, code)
  const owner = otherOwner(call, boundBy(call, token))
  return { token, clientName: owner?.name ?? '', clientImage: owner?.image ?? '' }
}

function boundBy(call: Call, token: string) {
  const bind = proofs(call).socialLogins.get(token)
  if (!bind) throw new Refusal('授权已过期，请重新授权')
  return bind
}

/** The account that used the social login loses it to the one that binds it, in place of that one's former login. */
function bindCommunity(call: Call) {
  const { member } = call
  const bind = boundBy(call, call.text('token'))
  const owner = otherOwner(call, bind)
  if (owner) owner.binds = owner.binds.filter(({ openId }) => openId !== bind.openId)
  member.binds = [...member.binds.filter(({ type }) => type !== bind.type), bind]
  proofs(call).socialLogins.delete(call.text('token'))
}

/** Members who get messages from the service's WeChat account. */
const serviceAccountFollowers = ownState(() => new Set([12]))

/** What belongs to an account: its phone, its social logins and the service's WeChat account. */
export const bindingAnswers: Answers = {
  'GET /bind/getCommunityBind': ({ state, member }) => ({ client: ownRecord(state, member) }),
  'GET /bind/getBriefCommunityBind': briefBinds,
  'GET /bind/GetBriefCommunityBind': briefBinds,

  'POST /bind/bindPhone': (call) => {
    bindPhone(call)
    call.member.password = call.text('password')
  },
  'POST /bind/modBindPhone': bindPhone,
  'GET /bind/unbindPhone': ({ member }) => {
    if (!member.binds.length) throw new Refusal('请先绑定QQ或微信')
    member.phone = ''
  },

  'GET /bind/qqAppBind': (call) => bindAddress(call, QQ, call.text('access_token')),
  'GET /bind/wxAppBind': (call) => bindAddress(call, WECHAT, call.text('code')),
  'GET /v2/bind/qqAppBind': (call) => bindTicket(call, QQ, call.text('access_token')),
  'GET /v2/bind/wxAppBind': (call) => bindTicket(call, WECHAT, call.text('code')),
  'GET /bind/checkBindToken': (call): BindTokenOwner => {
    const bind = boundBy(call, call.text('token'))
    return { type: bind.type, name: otherOwner(call, bind)?.name ?? '' }
  },
  'GET /bind/bindCommunity': bindCommunity,
  'GET /bind/unbindCommunity': (call) => {
    const { member } = call
    const left = member.binds.filter(({ type }) => type !== call.number('type'))
    if (!left.length && !member.phone) throw new Refusal('请先绑定手机号')
    member.binds = left
  },

  'GET /weixin/bindWx': ({ member }) => ({ qrCodeUrl: qrCode(member.clientId) }),
  'GET /weixin/getByBindWx': (call) => ({
    data: serviceAccountFollowers(call).has(call.member.clientId) ? { weixinBindId: call.member.clientId } : {},
  }),
  'GET /weixin/delByBindWx': (call) => void serviceAccountFollowers(call).delete(call.member.clientId),
}
