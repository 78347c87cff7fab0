import type { ApiCall, RequestHandlers } from '../../apiCall'
import { toOwnProfile } from '../../shared/rows'
import { addMember } from './addMember'
import { findMemberBySocialLogin, getSocialLogin, QQ_TYPE, type SocialApp, WECHAT_TYPE } from './socialUsers'

function logInWithSocialApp(call: ApiCall, app: SocialApp, code: string) {
  const socialLogin = getSocialLogin(app, code)
  const member =
    findMemberBySocialLogin(call.state, socialLogin) ??
    addMember(call.state, { name: socialLogin.name, socialLogins: [socialLogin] })
  call.logIn(member)
  return { client: toOwnProfile(call.state, member) }
}

export const sessionHandlers: RequestHandlers = {
  'GET /login/islogin': ({ state, visitor }) =>
    visitor ? toOwnProfile(state, visitor) : { clientId: 0, name: '', image: '' },
  'GET /login/wxapplogin': (call) => logInWithSocialApp(call, WECHAT_TYPE, call.text('code')),
  'GET /login/qqapplogin': (call) => logInWithSocialApp(call, QQ_TYPE, call.text('access_token')),
  'POST /login/logout': (call) => call.logOut(),
}
