import type { Answers, Call } from '../../call'
import { ownRecord } from '../../shared/rows'
import { addMember } from './addMember'
import { ownerOfSocial, QQ, type SocialApp, socialUser, WECHAT } from './socialUsers'

/** A social login opens the account that it is bound to, or a new one. */
function logInWith(call: Call, app: SocialApp, code: string) {
  const bind = socialUser(app, code)
  const member = ownerOfSocial(call.state, bind) ?? addMember(call.state, { name: bind.name, binds: [bind] })
  call.logIn(member)
  return { client: ownRecord(call.state, member) }
}

export const sessionAnswers: Answers = {
  'GET /login/islogin': ({ state, visitor }) =>
    visitor ? ownRecord(state, visitor) : { clientId: 0, name: '', image: '' },
  'GET /login/wxapplogin': (call) => logInWith(call, WECHAT, call.text('code')),
  'GET /login/qqapplogin': (call) => logInWith(call, QQ, call.text('access_token')),
  'POST /login/logout': (call) => call.logOut(),
}
