import type { SessionFields } from '@/core/session/loginClientModel'

/** A group of telephone area codes, as the service sends it. */
export interface AreaCodeGroup {
  /** A letter, or "commonlyUsed". */
  firstLetter: string
  areaPhoneCode: { areaCode: string; areaNameCN: string }[]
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

export interface PictureCode {
  /** The address of the picture. */
  picture: string
  pictureCodeId: string
}

/** What the user wants from the flow that proves a phone number. */
export type RegisterFlowType = 'register' | 'reset' | 'binding' | 'newAccount' | 'changeBind' | 'bindingUnRegister'

export interface BriefBindState {
  isBindPhone: boolean
  isBindQq: boolean
  isBindWeixin: boolean
}

/** A social login that is bound to the account. */
export interface CommunityBind {
  /** 1 QQ, 2 WeChat. */
  type: number
  name: string
}

/** The logged-in user with everything that is bound to the account. */
export interface BoundClient extends SessionFields {
  /** How the account was opened: 1 QQ, 2 WeChat. */
  type: number
  phoneBind?: { phone: string }
  communityBind?: CommunityBind[]
}

/** The account that already uses a social login; `name` is empty when there is none. */
export interface BindTokenOwner {
  type: number
  name: string
}

/** A proven social login, which `token` binds to the account, and the account that already uses it. */
export interface CommunityBindTicket {
  token: string
  clientName: string
  clientImage: string
}
