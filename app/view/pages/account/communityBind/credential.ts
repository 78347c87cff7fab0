import { page } from '@/core/page/page'
import { type SocialApp, socialApps } from '../binding/socialApps'

/** Whoever could write it into an address could let a login of their own into the user's account. */
let credential: string | undefined

/** The user logs in to the other app, and decides on the next page whether to bind this login. */
export const openBindTo = (app: SocialApp) =>
  socialApps[app].authorize((given) => {
    credential = given
    page.go(`/account/community/bindTo?type=${app}`)
  })

/** What the other app has just given. It serves once. */
export function takeCredential() {
  const taken = credential
  credential = undefined
  return taken
}
