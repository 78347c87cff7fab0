import { privacyConsent } from '@/core/device/privacyConsent'
import { type NavigationStateCallback, navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { isLoginRoute, type NavigationRoute, rootNavigator } from '@/core/navigation/rootNavigator'
import { hasTouchSince } from '@/core/overlay/SecondTapShield'
import { unsavedInput } from '@/core/sending/unsavedInput'
import { hasLoggedOut } from '@/core/session/session'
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

const requiresLogin = (route: NavigationRoute) => page.isForMembers(route)
const isOnMembersOnlyScreen = () => page.getCurrentRoutes().slice(-1).some(requiresLogin)

/**
 * Called after a logout. Closes all members-only screens below the current one. If the current screen is members-only
 * too, returns to the home tab, unless the user chooses to stay because of unsaved input. Otherwise reloads the current
 * screen.
 */
function updateScreensAfterLogout() {
  const front = page.getCurrentRoutes().at(-1)
  page.closeAll((route) => requiresLogin(route) && route !== front)
  if (isOnMembersOnlyScreen()) return page.backToTop('index')
  page.reload()
}

onUserChange((now, former) => {
  const { state } = now
  if (hasLoggedOut(now, former)) updateScreensAfterLogout()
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
 * Called on each navigation. If the user's session has expired, and the user closes the login page without logging in,
 * the app continues as for a guest.
 */
const handleLoginPageClosed: NavigationStateCallback = (previous, { routes }) => {
  if (!previous?.routes.some(isLoginRoute) || routes.some(isLoginRoute)) return
  loginPageClosedAt = performance.now()
  if (userState.get().state !== 'ended') return
  redirectedScreenKey = routes.at(-1)?.key
  userState.applyEvent('decline')
}
navigationStateListenerCenter.add(handleLoginPageClosed)

/**
 * Opens the login page when the server refuses a request because the user isn't logged in, and closes it when the user
 * doesn't want to log in.
 */
export const loginRedirect = {
  /**
   * Called before a request is sent. Returns the function that opens the login page if the server refuses the request.
   */
  createForRequest() {
    const isUserActive = hasTouchSince(loginPageClosedAt)
    const formerClosing = loginPageClosedAt
    return (isOnTap: boolean) => {
      // If the user has closed the login page since this request was sent, don't open it again for this request.
      if (formerClosing === loginPageClosedAt) openLoginPage(isOnTap && isUserActive)
    }
  },

  /**
   * Closes the login page and all members-only screens. The screen right below the login page stays open if it has
   * unsaved input.
   */
  continueAsGuest() {
    const routes = page.getCurrentRoutes()
    const { key } = routes[routes.findIndex(isLoginRoute) - 1]
    const stays = (route: NavigationRoute) =>
      !requiresLogin(route) || (route.key === key && unsavedInput.existsOnScreen(key))
    rootNavigator.keepOnly((route) => !isLoginRoute(route) && stays(route))
  },
}
