import { ask } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { sendOnce } from '@/core/http/sendOnce'
import { loginClientModel } from '@/core/session/loginClientModel'
import type { CommentFloor } from './commentModel'
import type { Page } from './contentItem'

interface Writing {
  /** What it answers: the content or another comment. */
  contentId: number
  text: string
  /** The content that all comments of the thread belong to, where that is known. */
  rootId?: number | string
  /** The comments that are known to stand: the new one is none of them. */
  known?: ReadonlySet<number>
}

/** So many threads are searched for a comment whose answer was lost: it began or moved a new one. */
const THREADS = 30

/** Finds a comment by this user, in these words, to the same content or comment. */
async function findComment({ contentId, text, rootId, known }: Writing) {
  const page = { contentId: rootId, pageIndex: 0, pageSize: THREADS }
  const floors = await ask.onTap<Page<CommentFloor> | null>('/comment/getFloor', page)
  if (floors === undefined) return
  const user = new loginClientModel().get()
  const own = (floors?.data ?? []).flatMap((floor) => [
    ...(floor.clientId === user.get('clientId') ? [floor] : []),
    ...(floor.comments?.data ?? []).filter(({ clientName }) => clientName === user.get('name')),
  ])
  const isThis = (comment: (typeof own)[number]) =>
    comment.commentContentId === Number(contentId) && comment.text === text.trim() && !known?.has(comment.contentId)
  return own.some(isThis) || null
}

/** Writes a comment, once. Gives whether it stands; otherwise the user has read why. */
export async function writeComment(writing: Writing) {
  const { contentId, text, rootId } = writing
  const sent = await sendOnce<unknown>(`comment ${contentId}`, {
    words: text,
    send: () => http.post('/comment/writeComment', { contentId, text }),
    find: rootId ? () => findComment(writing) : undefined,
  })
  return Boolean(sent)
}
