import type { ControllerMembers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/**
 * Restarts the verification of a phone number: replaces the current page, e.g. the one for the SMS code, by the first
 * page. Called when a page was opened without valid parameters, e.g. after a reload in a browser: phone numbers and
 * tokens are never shown in the address bar.
 */
export async function restartPhoneVerification({ __key }: ControllerMembers, type: string | null) {
  const hasRestarted = await page.replaceCurrent(
    type === 'changeBind'
      ? '/account/phone/change?type=changeBind'
      : withQuery('/register', { type: type === 'bindingUnRegister' ? 'binding' : type }),
  )
  // The user has to log in first. Close this page, or the login would return to it: its URL may contain a phone number
  // from somebody else's link.
  if (!hasRestarted) page.closeAll(({ key }) => key === __key)
}
