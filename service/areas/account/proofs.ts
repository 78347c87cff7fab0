import { ownState } from '../../ownState'
import type { SocialBind } from '../../records'
import type { Phone } from './phones'

/** What the app gets for a right code or a social login, and shows in the next request. */
export const proofs = ownState(() => ({
  pictures: new Set<string>(),
  phones: new Map<string, Phone>(),
  /** Social logins that can be bound. */
  socialLogins: new Map<string, SocialBind>(),
}))
