import type { MessageEdit } from './LiveStream'

/** A message made from a picture or video that the teachers keep at hand. */
export interface MaterialPost {
  textType: number
  text: string
}

/** What the cells of the lecture do with the room. */
export interface RoomActions {
  revoke(id: number): void
  /** Puts a new message before another one. Gives false when there is no connection. */
  insert(edit: MessageEdit): boolean
  change(edit: MessageEdit): boolean
  /** The user has played the voice message. */
  hear(id: number): void
  /** Lets the user choose among the materials. Without `onChoose` the choice is posted. */
  openMaterials(onChoose?: (post: MaterialPost) => void): void
}
