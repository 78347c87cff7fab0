import type { BaseController } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/**
 * Restarts the verification of a phone number: opens its first page in place of the current page. Called when the
 * current page has no valid phone number or token. That happens e.g. after a reload in a browser, since the address bar
 * doesn't contain them.
 */
export async function restartPhoneVerification({ __key }: BaseController, type: string | null) {
  const hasRestarted = await page.replaceCurrent(
    type === 'changeBind'
      ? '/account/phone/change?type=changeBind'
      : withQuery('/register', { type: type === 'bindingUnRegister' ? 'binding' : type }),
  )
  // The user has to log in first, so the login page has opened instead. Close the page below it: the user would return
  // to that page after the login, and its URL may contain a phone number from somebody else's link.
  if (!hasRestarted) page.closeAll(({ key }) => key === __key)
}
