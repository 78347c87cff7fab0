import type { SocialLogin } from '../../records'
import { createStateGetter } from '../../stateGetters'
import type { PhoneNumber } from './phones'

/**
 * Tokens that prove that a user has solved a captcha, verified a phone number or logged in with WeChat or QQ. The app
 * gets them in a response, and sends them with the next request.
 */
export const getProofTokens = createStateGetter(() => ({
  pictures: new Set<string>(),
  phones: new Map<string, PhoneNumber>(),
  socialLogins: new Map<string, SocialLogin>(),
}))
