import type { LiveCommand } from './messageList'

/** What a new message says, or what takes the place of an old one. */
export interface MessageDraft {
  textType: number
  /** The address of all but a text. */
  text: string
}

/** What goes to the end of the lecture. */
export interface NewPost extends MessageDraft {
  /** A recording's address on this phone. Its `text` is empty until it is stored. */
  recording?: string
}

/** What the cells of the lecture do with the room. */
export interface RoomActions {
  /** Gives whether the service has done it. The user has read why not. */
  write(command: LiveCommand): Promise<boolean>
  /** The user has played the voice message. */
  hear(id: number): void
  /** Lets the user choose among the materials. Without `onChoose` the choice is posted. */
  openMaterials(onChoose?: (draft: MessageDraft) => void): void
}
