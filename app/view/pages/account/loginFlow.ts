import { focusEvents } from '@/core/navigation/focusEvents'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/** Path of the page that suggests binding WeChat and QQ to a new account. */
const BIND_SOCIAL_LOGINS_PATH = 'account/community/bind'

/** Routes of the pages where users log in or verify a phone number. */
const loginFlowRouteNames = new Set(['login', 'pqoLogin', 'register', 'auth', 'password', 'account/phone/change'])

/**
 * Returns true if one of the login pages is on top. Check this after a request, before you close the login pages: the
 * user may have opened another screen in the meantime.
 */
export const isLoginFlowOnTop = () => loginFlowRouteNames.has(page.getCurrentRoutes().at(-1)?.name ?? '')

/**
 * Returns the URL to open after the login: the parameter `redirect` of the first login page. Later login pages have the
 * parameter, too, but it may be out of date: if the user taps a notification meanwhile, only the first page gets the
 * new URL.
 */
const getRedirectUrl = () =>
  page
    .getCurrentRoutes()
    .filter(({ name }) => loginFlowRouteNames.has(name))
    .map(({ params }) => location.getQueryArgv('redirect', params?.url ?? '/'))
    .find(Boolean)

/** Returns the URL of the page where users log in with their phone number and a new password. */
export const getPhoneLoginUrl = () => withQuery('pqoLogin', { redirect: getRedirectUrl() })

/**
 * Closes the login pages. Returns to the screen that opened them, or else to the first screen, and opens the redirect
 * URL if there is one. `ending` changes this:
 * - registered: also opens the page that suggests binding WeChat and QQ
 * - phone bound: always returns to the first screen
 */
export async function closeLoginFlow(ending?: 'registered' | 'phone bound') {
  if (!isLoginFlowOnTop()) return
  const redirect = getRedirectUrl()
  if (ending === 'phone bound') return page.backToTop()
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
