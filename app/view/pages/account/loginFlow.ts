import { focusEvents } from '@/core/navigation/focusEvents'
import { location } from '@/core/navigation/location'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/** Offers a new account the logins of other apps. */
const OFFER = 'account/community/bind'

/** The pages that log somebody in or prove a phone. */
const pages = new Set(['login', 'pqoLogin', 'register', 'auth', 'password', 'account/phone/change'])

/**
 * Whether the user is still on one of these pages. What was asked for on one of them and succeeds late ends the flow
 * from each, but leaves a screen alone that the user has gone to since.
 */
export const isInLoginFlow = () => pages.has(page.getCurrentRoutes().at(-1)?.name ?? '')

/** Where the user was going when a login page opened, which lies below the other pages of the flow. */
const getRedirect = () =>
  page
    .getCurrentRoutes()
    .filter(({ name }) => pages.has(name))
    .map(({ params }) => location.getQueryArgv('redirect', params?.url ?? '/'))
    .findLast(Boolean)

/**
 * The one way out of the flow, whatever has ended it: on to the address that the user was going to, or back to the
 * screen that led here, or to the first one where none did. Some endings have a page of their own before that.
 */
export async function leaveLogin(ending?: 'registered' | 'password reset' | 'phone bound') {
  if (!isInLoginFlow()) return
  const redirect = getRedirect()
  if (ending === 'phone bound') return page.backToTop()
  if (ending === 'password reset') {
    const isOnTheWay = page.getCurrentRoutes().some(({ name }) => name === 'pqoLogin')
    // Who has changed it in the settings is logged out now.
    if (!isOnTheWay) await page.backToTop('index')
    return page.navigate(withQuery('pqoLogin', { redirect }))
  }
  const arrived = focusEvents.arrived()
  await page.backToMark((isFound) => {
    if (!isFound) page.backToTop()
  })
  await arrived
  // Who has written the link could ask for the password once more, on a page that seems to be the app's.
  if (redirect && page.isScreen(redirect)) await page.go(redirect)
  // Whatever closes the offer, the user is where the login was to lead.
  if (ending === 'registered') await page.go(OFFER)
}
