import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'

/**
 * Starts a flow anew from one of its later pages. The address bar holds neither phones nor proofs, so a page that
 * was reloaded lacks them.
 */
export const restartFlow = (type: string | null) =>
  page.replaceCurrent(
    type === 'changeBind'
      ? '/account/phone/change?type=changeBind'
      : withQuery('/register', { type: type === 'bindingUnRegister' ? 'binding' : type }),
  )
