import { sendOnce } from '@/core/page/sendOnce'

interface CommentToSend {
  /** Id of the content or the comment that the user replies to. */
  contentId: number
  text: string
  /** Id of the content that the comment is about. Defaults to `contentId`. */
  rootId?: number | string
}

/** Key of a comment's draft. `contentId` is the id of the content or the comment that the user replies to. */
export const getCommentDraftName = (contentId?: number) => `comment ${contentId}`

/** Sends a comment. Resolves to true if it's saved. Otherwise shows an error message. */
export async function writeComment({ contentId, text, rootId = contentId }: CommentToSend) {
  return Boolean(await sendOnce('/comment/writeComment', { contentId, text }, `/comment/${rootId}`))
}
