import { page } from '@/core/page/page'
import { type SocialApp, socialApps } from '../binding/socialApps'

/**
 * The credential that QQ or WeChat has returned for the login. It isn't passed in the URL: an attacker could put their
 * own credential into a link, to get their login bound to the user's account.
 */
let pendingCredential: string | undefined

/** Opens QQ or WeChat, where the user authorizes the login. Then opens the page that asks whether to bind it. */
export const authorizeAndConfirmBind = (app: SocialApp) =>
  socialApps[app].authorize((given) => {
    pendingCredential = given
    page.go(`/account/community/bindTo?type=${app}`)
  })

/** Returns the credential and forgets it: the server accepts each one only once. */
export function takeCredential() {
  const taken = pendingCredential
  pendingCredential = undefined
  return taken
}
