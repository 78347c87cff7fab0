import { focusEvents } from '@/core/navigation/focusEvents'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/** The page that suggests binding WeChat and QQ to a new account. */
const BIND_SOCIAL_LOGINS_PATH = 'account/community/bind'

/** Routes of the pages where users log in or verify a phone number. */
const loginFlowRouteNames = new Set(['login', 'pqoLogin', 'register', 'auth', 'password', 'account/phone/change'])

/**
 * Returns true if a page of the login flow is focused. Check this before a late response closes the flow: the user may
 * be on another page of the flow by then, or may have left it for a screen that has to stay open.
 */
export const isInLoginFlow = () => loginFlowRouteNames.has(page.getCurrentRoutes().at(-1)?.name ?? '')

/**
 * Returns the URL to open after the login: the parameter `redirect` of the first page in the flow. Later pages have
 * copies of it, which are out of date if the user has tapped a notification since.
 */
const getRedirectUrl = () =>
  page
    .getCurrentRoutes()
    .filter(({ name }) => loginFlowRouteNames.has(name))
    .map(({ params }) => location.getQueryArgv('redirect', params?.url ?? '/'))
    .find(Boolean)

/**
 * Closes the login flow, however it has ended. Returns to the screen that opened the flow, or else to the first screen,
 * and opens the redirect URL if there is one. Exceptions:
 * - registered: then also opens the page that suggests binding social logins
 * - password reset: the user has to log in with the new password first
 * - phone bound: always returns to the first screen
 */
export async function closeLoginFlow(ending?: 'registered' | 'password reset' | 'phone bound') {
  if (!isInLoginFlow()) return
  const redirect = getRedirectUrl()
  if (ending === 'phone bound') return page.backToTop()
  if (ending === 'password reset') {
    const isFromPhoneLogin = page.getCurrentRoutes().some(({ name }) => name === 'pqoLogin')
    // The password was changed from the account settings. Close them, since the user is logged out now.
    if (!isFromPhoneLogin) await page.backToTop('index')
    return page.navigate(withQuery('pqoLogin', { redirect }))
  }
  const transitionEnd = focusEvents.waitForNextTransition()
  await page.backToMark((isFound) => {
    if (!isFound) page.backToTop()
  })
  await transitionEnd
  // Never open a web page here: the redirect URL may come from an attacker's link, and the page could look like the app
  // and ask for the password again.
  if (redirect && page.isAppScreenUrl(redirect)) await page.go(redirect)
  // Open this page last: when it closes, the user is back on the screen for which they had to log in.
  if (ending === 'registered') await page.go(BIND_SOCIAL_LOGINS_PATH)
}
