import type { LiveCommand } from './messageList'

/** The content of a new message, or the new content of an existing one. */
export interface MessageDraft {
  textType: number
  /** The text, or the URL of a picture, video or voice message. */
  text: string
}

/** A new message that is added at the end of the lecture. */
export interface NewPost extends MessageDraft {
  /** Local URI of a voice recording. `text` is empty until the recording has been uploaded. */
  recording?: string
}

/** Actions that the messages in the list can trigger. */
export interface RoomActions {
  /** Resolves to true if the server has carried out the command. Otherwise the user has been told why not. */
  sendCommand(command: LiveCommand): Promise<boolean>
  /** Called when the user first plays a voice message. Removes the red dot beside it. */
  markAsHeard(id: number): void
  /** Opens the material library. Without `onChoose`, the chosen material is posted as a message. */
  openMaterials(onChoose?: (draft: MessageDraft) => void): void
}
