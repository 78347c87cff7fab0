import type { SocialLogin } from '../../records'
import { createStateGetter } from '../../stateGetters'
import type { PhoneNumber } from './phones'

/** Tokens that the app gets for a correct code or a social login, and has to send with the next request. */
export const getProofTokens = createStateGetter(() => ({
  pictures: new Set<string>(),
  phones: new Map<string, PhoneNumber>(),
  /** Verified social logins that can be bound to an account, by token. */
  socialLogins: new Map<string, SocialLogin>(),
}))
