import { useEffect, useRef } from 'react'
import { ListView, type ListViewHandle, type ListViewProps } from '@/components/ui/ListView'
import { usePreservedRef } from '@/core/framework/preservedState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { useStableCallback } from '@/core/util/useStableCallback'
import { CommentCell, type CommentCellStyles, type StartReply } from './CommentCell'
import type { CommentThread, NewComment } from './commentModel'
import { NewCommentModal, type NewCommentModalProps } from './NewCommentModal'

/**
 * Position on the screen to which a new comment is scrolled, from 0 (top) to 1 (bottom). At 0, the page's header could
 * cover the comment.
 */
const NEW_COMMENT_VIEW_POSITION = 0.3
/** Delay in ms before a page scrolls to the comments, so that the page's opening animation ends first. */
const INITIAL_SCROLL_DELAY_MS = 500
/** Milliseconds during which the list keeps scrolling back to the first comment while pictures above it load. */
const SCROLL_CORRECTION_DURATION_MS = 3000

type CommentListViewProps = ListViewProps<Immutable<CommentThread>, StartReply, CommentCellStyles>

export type CommentListProps = Omit<CommentListViewProps, 'cell' | 'action'> &
  NewCommentModalProps & {
    /** Scrolls to the first comment when the page opens, as soon as the comments are loaded. */
    startsAtComments?: boolean
  }

/** Also renders the sheet for writing a new comment. */
export function CommentList({ newComment, onCommentChange, onSend, startsAtComments, ...list }: CommentListProps) {
  const startReply = useStableCallback((comment: NewComment) =>
    onCommentChange(toImmutable<Partial<NewComment>>(comment)),
  )
  const listRef = useRef<ListViewHandle>(null)

  // Scroll to the comments only once: when the screen is unmounted in the background and mounted again, the list
  // returns to the user's last scroll position.
  const initialScroll = usePreservedRef('start at comments', () => ({ isDone: false }))
  const canScrollToComments = startsAtComments && !initialScroll.isDone && !list.itemsData.isEmpty()
  // Pictures above the comments push them down when they load. So keep scrolling back to the first comment for a few
  // seconds.
  const correctScrollUntil = useRef(0)
  const correctScroll = useStableCallback(() => {
    if (Date.now() < correctScrollUntil.current) listRef.current?.scrollToIndex({ index: 0, animated: false })
  })
  const stopScrollCorrection = () => {
    correctScrollUntil.current = 0
  }
  useEffect(() => {
    if (!canScrollToComments) return
    const timer = setTimeout(() => {
      initialScroll.isDone = true
      correctScrollUntil.current = Date.now() + SCROLL_CORRECTION_DURATION_MS
      correctScroll()
    }, INITIAL_SCROLL_DELAY_MS)
    return () => clearTimeout(timer)
  }, [canScrollToComments, correctScroll, initialScroll])

  const send = async () => {
    const isReply = newComment?.get('clientName')
    const isSent = await onSend()
    // A reply appears below the comment that the user has pressed, so it's in view. A new comment is added at the top
    // of the list, which may be far above: scroll there.
    if (isSent && !isReply && !list.itemsData.isEmpty()) {
      listRef.current?.scrollToIndex({ index: 0, viewPosition: NEW_COMMENT_VIEW_POSITION })
    }
    return isSent
  }

  return (
    <>
      <ListView
        {...list}
        ref={listRef}
        cell={CommentCell}
        action={startReply}
        onContentSizeChange={correctScroll}
        onTouchStart={stopScrollCorrection}
      />
      <NewCommentModal newComment={newComment} onCommentChange={onCommentChange} onSend={send} />
    </>
  )
}
