import { createAreaState } from '../../areaState'
import type { SocialLogin } from '../../records'
import type { Phone } from './phones'

/** Tokens that the app gets for a correct code or a social login, and has to send with the next request. */
export const getProofTokens = createAreaState(() => ({
  pictures: new Set<string>(),
  phones: new Map<string, Phone>(),
  /** Verified social logins that can be bound to an account, by token. */
  socialLogins: new Map<string, SocialLogin>(),
}))
