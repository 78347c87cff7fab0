import { privacyConsent } from '@/core/device/privacyConsent'
import { type NavigationStateCallback, navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { isLoginRoute } from '@/core/navigation/rootNavigator'
import { hasTouchSince } from '@/core/overlay/SecondTapShield'
import { onUserChange, userState } from '@/core/session/userState'
import { oneAtATime } from '@/core/util/oneAtATime'
import { page } from './page'

/**
 * Key of the screen from which the login page last opened because the server refused a request. If the user returns to
 * this screen without logging in, only a tap opens the login page again. Otherwise the screen's own requests would open
 * it at once, and the user could never leave the login page.
 */
let redirectedScreenKey: string | undefined = ''
/**
 * Time when the login page was last closed, as `performance.now()`. Until the next touch, all requests come from the
 * screen itself, not from the user.
 */
let loginPageClosedAt = Number.NEGATIVE_INFINITY

const isOnMembersOnlyScreen = () => {
  const current = page.getCurrentRoutes().at(-1)
  return current !== undefined && page.isForMembers(current)
}

onUserChange(({ state }, former) => {
  if (state === 'member') redirectedScreenKey = ''
  // If the user left the login page before the login succeeded, the current screen has loaded its data as for a guest:
  // reload it.
  if (state === 'member' && former.state === 'guest' && !page.isLoggingIn()) page.reload()
  if (state === 'ended' && isOnMembersOnlyScreen()) openLoginPage(false)
})

/**
 * Opens the login page, or asks users who have declined the privacy policy to accept it first. Ignores further calls
 * until the page is open, since the server may refuse several requests at once. `isOnTap` tells whether a tap of the
 * user caused the refused request.
 */
const openLoginPage = oneAtATime(async (isOnTap: boolean) => {
  const routes = page.getCurrentRoutes()
  const screen = routes.at(-1)?.key
  if (routes.some(isLoginRoute) || (screen === redirectedScreenKey && !isOnTap)) return
  redirectedScreenKey = screen
  if (privacyConsent.isBasic()) return page.promptAgreePrivacy()
  page.markCurrentRoute()
  // Not `page.go`: a tap may have opened the login page in the meantime, and `go` would open a second one.
  await page.navigate('login')
})

/**
 * Called on each navigation. If the user closes the login page after their session has expired, they can continue as a
 * guest. But when they return to a screen that is only for members, the app opens the home page instead.
 */
const handleNavigation: NavigationStateCallback = (previous, { routes }) => {
  if (routes.some(isLoginRoute)) return
  if (previous?.routes.some(isLoginRoute)) {
    loginPageClosedAt = performance.now()
    if (userState.get().state !== 'member') redirectedScreenKey = routes.at(-1)?.key
    userState.applyEvent('decline')
  }
  if (userState.get().state === 'guest' && isOnMembersOnlyScreen()) userState.applyEvent('logout')
}
navigationStateListenerCenter.add(handleNavigation)

/**
 * Called before a request is sent. Returns the function that opens the login page if the server refuses the request
 * because the user isn't logged in.
 */
export function createLoginRedirect() {
  const isUserActive = hasTouchSince(loginPageClosedAt)
  const formerClosing = loginPageClosedAt
  return (isOnTap: boolean) => {
    // If the user has closed the login page since this request was sent, don't open it again for this request.
    if (formerClosing === loginPageClosedAt) openLoginPage(isOnTap && isUserActive)
  }
}
