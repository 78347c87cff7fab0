import { page } from '@/core/page/page'
import { isSameAddress } from '@/core/router/publicAddress'
import { withQuery } from '@/core/router/url'
import type { RegisterFlowType } from './accountTypes'

export interface PhoneNumber {
  phone: string
  areaCode: string
}

export interface SmsCodePageParams extends PhoneNumber {
  type: RegisterFlowType
  /** Token that proves that the user has solved the captcha. Not needed to change the bound phone number. */
  securityCode?: string
}

let lastOpenedUrl = ''

export function openSmsCodePage(step: SmsCodePageParams) {
  lastOpenedUrl = withQuery('/auth/', { ...step })
  return page.go(lastOpenedUrl)
}

/**
 * Returns true if the app itself has opened this URL, not a link from elsewhere. An attacker could put their own phone
 * number into a link, to get it bound to the user's account.
 */
export const isSmsCodeUrlFromApp = (address = '') => isSameAddress(address, lastOpenedUrl)
