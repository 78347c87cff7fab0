import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { type IsNew, sendOnce } from '@/core/sending/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { CommentFloor, FloorReply } from './commentModel'
import type { Page } from './contentItem'

interface Writing {
  /** What it answers: the content or another comment. */
  contentId: number
  text: string
  /** The content that all comments of the thread belong to, where that is known. */
  rootId?: number | string
  /** Shows the comments anew: one whose answer was lost may stand among them. */
  reload?(): unknown
}

/** So many threads are asked for at a time. */
const THREADS = 30

/** Finds a new comment by this user, in these words, to the same content or comment. */
async function findComment({ contentId, text, rootId }: Writing, isNew: IsNew) {
  const user = new loginClientModel().get()
  const isThis = (comment: CommentFloor | FloorReply) =>
    comment.commentContentId === Number(contentId) &&
    comment.text === text.trim() &&
    isNew(comment.createTime) &&
    // A reply names its author only.
    ('clientId' in comment ? comment.clientId === user.get('clientId') : comment.clientName === user.get('name'))

  for (let pageIndex = 0; ; pageIndex += THREADS) {
    const page = { contentId: rootId, pageIndex, pageSize: THREADS }
    const floors = await ask.onTap<Page<CommentFloor> | null>('/comment/getFloor', page)
    if (floors === undefined) return
    const threads = floors?.data ?? []
    const comments = threads.flatMap((floor) => [floor, ...(floor.comments?.data ?? [])])
    if (comments.some(isThis)) return true
    // A new thread is among the first. A reply stands in the thread of what it answers, however old that is.
    const isNewThread = Number(rootId) === Number(contentId)
    const hasItsThread = isNewThread || comments.some((comment) => comment.contentId === Number(contentId))
    if (hasItsThread || threads.length < THREADS) return null
  }
}

/** Writes a comment, once. Gives whether it stands; otherwise the user has read why. */
export async function writeComment(writing: Writing) {
  const { contentId, text, rootId } = writing
  const sent = await sendOnce<unknown>(`comment ${contentId}`, {
    words: text,
    title: text,
    send: () => http.post('/comment/writeComment', { contentId, text }),
    find: rootId ? (isNew) => findComment(writing, isNew) : undefined,
    reload: writing.reload,
  })
  return Boolean(sent)
}
