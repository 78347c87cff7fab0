import type { UserRecord } from '@/core/session/loginClientModel'

/** A group of country calling codes (called "area codes" here), as the server sends it. */
export interface AreaCodeGroup {
  /**
   * First letter of the countries' names in pinyin, or "commonlyUsed" for the group of the most important countries.
   */
  firstLetter: string
  /** The server may leave this out for a letter without countries. */
  areaPhoneCode?: { areaCode: string; areaNameCN: string }[]
}

export interface AreaCodeItem {
  key: string
  areaCode: string
  areaNameCN: string
}

export interface AreaCodeSection {
  key: string
  firstLetter: string
  data: AreaCodeItem[]
}

export interface Captcha {
  /** URL of the captcha picture. */
  picture: string
  pictureCodeId: string
}

/**
 * Why the user verifies a phone number:
 * - `register`: to create an account
 * - `reset`: to reset the password
 * - `binding`: to bind the number to the account, from the account settings
 * - `newAccount`: to bind the number to the account, from the dialog that suggests this after a login
 * - `changeBind`: to replace the number that is bound to the account
 * - `bindingUnRegister`: to bind the number to the account, from a deep link
 */
export type RegisterFlowType = 'register' | 'reset' | 'binding' | 'newAccount' | 'changeBind' | 'bindingUnRegister'

export interface BriefBindState {
  isBindPhone: boolean
  isBindQq: boolean
  isBindWeixin: boolean
}

/** A social login (QQ or WeChat) that is bound to the account. */
export interface CommunityBind {
  /** 1 QQ, 2 WeChat. */
  type: number
  name: string
}

/** The logged-in user with all logins that are bound to the account. */
export interface ClientWithBindings extends UserRecord {
  /** The login that the account was created with: 1 QQ, 2 WeChat. */
  type: number
  phoneBind?: { phone: string }
  communityBind?: CommunityBind[]
}

/** The account to which a QQ or WeChat login is already bound. `name` is empty if there is none. */
export interface BindTokenOwner {
  type: number
  name: string
}

/**
 * A QQ or WeChat login that the server has verified. `token` binds it to the user's account. Name and image are those
 * of the account that already uses the login; they are empty if there is none.
 */
export interface CommunityBindTicket {
  token: string
  clientName: string
  clientImage: string
}
