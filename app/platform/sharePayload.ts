/** "program" is a card that opens a WeChat mini program. */
export type ShareType = 'webpage' | 'program' | 'image'

/** What another app is given to share. */
export interface SharePayload {
  title: string
  desc: string
  imgUrl: string
  link: string
  type: ShareType
  /** The mini program's page and id. */
  path: string
  userName: string
  /** WeChat: a chat or the user's moments. */
  scene?: string
}
