import type { BriefBindState } from '@/view/pages/account/accountTypes'
import type { Answers, Call } from '../call'
import { addMember } from '../members'
import { ownRecord } from '../rows'
import { QQ, socialUser, WECHAT } from '../socialUsers'

/** A social login opens the account that it is bound to, or a new one. */
function logInWith(call: Call, type: typeof QQ | typeof WECHAT, code: string) {
  const bind = socialUser(type, code)
  const owner = [...call.state.members.values()].find(({ binds }) => binds.some(({ openId }) => openId === bind.openId))
  const member = owner ?? addMember(call.state, { name: bind.name, binds: [bind] })
  call.logIn(member)
  return { client: ownRecord(member) }
}

function briefBinds({ member }: Call): BriefBindState {
  const isBound = (wanted: number) => member.binds.some(({ type }) => type === wanted)
  return { isBindPhone: member.phone !== '', isBindQq: isBound(QQ), isBindWeixin: isBound(WECHAT) }
}

export const sessionAnswers: Answers = {
  'GET /login/islogin': ({ visitor }) => (visitor ? ownRecord(visitor) : { clientId: 0, name: '', image: '' }),
  'GET /login/wxapplogin': (call) => logInWith(call, WECHAT, call.text('code')),
  'GET /login/qqapplogin': (call) => logInWith(call, QQ, call.text('access_token')),
  'POST /login/logout': (call) => call.logOut(),

  'GET /bind/getBriefCommunityBind': briefBinds,
  'GET /bind/GetBriefCommunityBind': briefBinds,
}
