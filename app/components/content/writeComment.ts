import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { checkDraft, type IsNew, sendOnce } from '@/core/sending/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { CommentFloor, FloorReply } from './commentModel'
import type { Page } from './contentItem'

interface Target {
  /** What it answers: the content or another comment. */
  contentId: number
  /** The content that all comments of the thread belong to, where that is known. */
  rootId?: number | string
}

interface Writing extends Target {
  text: string
  /** Shows the comments anew: one whose answer was lost may stand among them. */
  reload?(): unknown
}

/** So many threads are asked for at a time. */
const THREADS = 30

/** Finds a new comment by this user, in these words, to the same content or comment. */
async function findComment({ contentId, rootId }: Target, text: string, isNew: IsNew) {
  const user = new loginClientModel().get()
  const isThis = (comment: CommentFloor | FloorReply) =>
    comment.commentContentId === Number(contentId) &&
    comment.text === text.trim() &&
    isNew(comment.createTime) &&
    // A reply names its author only.
    ('clientId' in comment ? comment.clientId === user.get('clientId') : comment.clientName === user.get('name'))

  for (let pageIndex = 0; ; pageIndex += THREADS) {
    const query = { contentId: rootId, pageIndex, pageSize: THREADS }
    const floors = await ask.onTap<Page<CommentFloor> | null>('/comment/getFloor', query)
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

const finderFor = (target: Target) =>
  target.rootId ? (isNew: IsNew, text: string) => findComment(target, text, isNew) : undefined

/** Names a comment while it is being written and sent. */
export const commentDraft = (contentId?: number) => `comment ${contentId}`

/** To be awaited before a comment is offered that the user has begun: see `checkDraft`. Gives true, for `page.waitFor`. */
export async function checkComment(target: Target) {
  await checkDraft(commentDraft(target.contentId), finderFor(target))
  return true
}

/** Writes a comment, once. Gives whether it stands; otherwise the user has read why. */
export async function writeComment({ text, reload, ...target }: Writing) {
  const { contentId } = target
  const sent = await sendOnce<unknown, string>(commentDraft(contentId), {
    words: text,
    title: text,
    isKept: true,
    send: () => http.post('/comment/writeComment', { contentId, text }),
    find: finderFor(target),
    reload,
  })
  return Boolean(sent)
}
