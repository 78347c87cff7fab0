import type { ControllerMembers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/**
 * Starts a flow anew from one of its later pages. The address bar holds neither phones nor proofs, so a page that
 * was reloaded lacks them.
 */
export async function restartFlow({ __key }: ControllerMembers, type: string | null) {
  const hasBegun = await page.replaceCurrent(
    type === 'changeBind'
      ? '/account/phone/change?type=changeBind'
      : withQuery('/register', { type: type === 'bindingUnRegister' ? 'binding' : type }),
  )
  // Who has to log in first would come back to this page, and it may hold a phone from a link.
  if (!hasBegun) page.closeAll(({ key }) => key === __key)
}
