import { focusEvents } from '@/core/page/focusEvents'
import { location } from '@/core/page/location'
import { page } from '@/core/page/page'

/** The pages that log somebody in or prove a phone. */
const pages = new Set(['login', 'pqoLogin', 'register', 'auth', 'password', 'account/phone/change'])

/**
 * Whether the user is still on one of these pages. What was asked for on one of them and succeeds late ends the flow
 * from each, but leaves a screen alone that the user has gone to since.
 */
export const isInLoginFlow = () => pages.has(page.getCurrentRoutes().at(-1)?.name ?? '')

/** Where the user was going when a login page opened, which lies below the other pages of the flow. */
export const getRedirect = () =>
  page
    .getCurrentRoutes()
    .map(({ params }) => location.getQueryArgv('redirect', params?.url ?? '/'))
    .findLast(Boolean)

/** Ends the flow: back to the screen that led to the login, or to the first one where none did, and on to `next`. */
export async function leaveLogin(next?: string | null) {
  if (!isInLoginFlow()) return
  const settled = focusEvents.settled()
  await page.backToMark((isFound) => {
    if (!isFound) page.backToTop()
  })
  await settled
  if (next) await page.go(next)
}
