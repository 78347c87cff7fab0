import { http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { discardDraftIfSent, type RecordTimeCheck, sendOnce } from '@/core/sending/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { CommentFloor, CommentReply } from './commentModel'
import type { PaginatedResponse } from './contentItem'

interface CommentTarget {
  /** Id of the content or the comment that the user replies to. */
  contentId: number
  /** Id of the content that the comment is about, if known. */
  rootId?: number | string
}

interface CommentToSend extends CommentTarget {
  text: string
  /** Reloads the comments on screen. Called if the response was lost: the comment may have been saved anyway. */
  reload?(): unknown
}

const THREADS_PER_REQUEST = 30

/**
 * Searches the server for a recent comment by the current user with the same text and target. Resolves to true if it
 * exists, to null if not, and to undefined if the request fails.
 */
async function checkCommentIsSaved({ contentId, rootId }: CommentTarget, text: string, isNew: RecordTimeCheck) {
  const user = new loginClientModel().get()
  const isSameComment = (comment: CommentFloor | CommentReply) =>
    comment.commentContentId === Number(contentId) &&
    comment.text?.trim() === text.trim() &&
    isNew(comment.createTime) &&
    // Replies have the name of their author, but not the id.
    ('clientId' in comment ? comment.clientId === user.get('clientId') : comment.clientName === user.get('name'))

  for (let pageIndex = 0; ; pageIndex += THREADS_PER_REQUEST) {
    const query = { contentId: rootId, pageIndex, pageSize: THREADS_PER_REQUEST }
    const floors = await fetchData.onTap<PaginatedResponse<CommentFloor> | null>('/comment/getFloor', query)
    if (floors === undefined) return
    const threads = floors?.data ?? []
    const comments = threads.flatMap((floor) => [floor, ...(floor.comments?.data ?? [])])
    if (comments.some(isSameComment)) return true
    // A new top-level comment would be on the first page. A reply is shown below the comment that it answers, which may
    // be on any page.
    const isNewThread = Number(rootId) === Number(contentId)
    const hasItsThread = isNewThread || comments.some((comment) => comment.contentId === Number(contentId))
    if (hasItsThread || threads.length < THREADS_PER_REQUEST) return null
  }
}

const createSavedCommentCheck = (target: CommentTarget) =>
  target.rootId ? (isNew: RecordTimeCheck, text: string) => checkCommentIsSaved(target, text, isNew) : undefined

/** Key of a comment's draft. `contentId` is the id of the content or the comment that the user replies to. */
export const getCommentDraftName = (contentId?: number) => `comment ${contentId}`

/**
 * Deletes the draft of a comment if the server has already saved that comment, but the response was lost. Call this
 * before showing the draft.
 *
 * Resolves to true, because callers pass the promise to `page.loadBeforeOpening`: that resolves to undefined if the
 * user has gone back in the meantime.
 */
export async function discardCommentDraftIfSent(target: CommentTarget) {
  await discardDraftIfSent(getCommentDraftName(target.contentId), createSavedCommentCheck(target))
  return true
}

/**
 * Sends a comment, but never twice: if the response to an earlier attempt was lost, first checks whether the server has
 * saved the comment. Resolves to true if the comment is saved. Otherwise shows an error message.
 */
export async function writeComment({ text, reload, ...target }: CommentToSend) {
  const { contentId } = target
  const sent = await sendOnce<unknown, string>(getCommentDraftName(contentId), {
    content: text,
    title: text,
    isKept: true,
    send: () => http.post('/comment/writeComment', { contentId, text }),
    find: createSavedCommentCheck(target),
    reload,
  })
  return Boolean(sent)
}
