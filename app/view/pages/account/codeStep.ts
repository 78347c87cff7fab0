import { page } from '@/core/page/page'
import { isSameAddress } from '@/core/router/shownAddress'
import { withQuery } from '@/core/router/url'
import type { RegisterFlowType } from './accountTypes'

export interface Phone {
  phone: string
  areaCode: string
}

export interface CodeStep extends Phone {
  type: RegisterFlowType
  /** The proof that a person has read the picture. */
  securityCode?: string
}

let opened = ''

/** Goes on to the page that takes the code which the user has just been sent. */
export function openCodeStep(step: CodeStep) {
  opened = withQuery('/auth/', { ...step })
  return page.go(opened)
}

/** Whoever could write another address could let a phone of their own into the user's account. */
export const isCodeStep = (address = '') => isSameAddress(address, opened)
