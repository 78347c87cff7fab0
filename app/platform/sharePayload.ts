/** "program" is a card in a WeChat chat that opens a mini program. */
export type ShareType = 'webpage' | 'program' | 'image'

/** The content to share, as it's passed to WeChat, QQ or Weibo. */
export interface SharePayload {
  title: string
  desc: string
  imgUrl: string
  link: string
  type: ShareType
  /** For the type "program": the mini program's page and, in `userName`, its id. */
  path: string
  userName: string
  /** WeChat only: "session" shares to a chat, "timeline" to the user's Moments. */
  scene?: string
}
