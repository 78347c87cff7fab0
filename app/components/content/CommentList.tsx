import { useEffect, useRef } from 'react'
import { ListView, type ListViewHandle, type ListViewProps } from '@/components/ui/ListView'
import { useKept } from '@/core/framework/kept'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { useStable } from '@/core/util/useStable'
import { type AnswerComment, CommentCell, type CommentCellStyles } from './CommentCell'
import type { FloorItem, NewComment } from './commentModel'
import { NewCommentModal, type NewCommentProps } from './NewCommentModal'

/** How far down the screen a new comment is shown: clear of any header that lies over the list. */
const BELOW_HEADER = 0.3
/** By then the page has slid in. */
const START_DELAY = 500
const FOLLOW_TIME = 3000

type FloorListProps = ListViewProps<Immutable<FloorItem>, AnswerComment, CommentCellStyles>

export type CommentListProps = Omit<FloorListProps, 'cell' | 'action'> &
  NewCommentProps & {
    /** The list opens at the first comment, as soon as there is one. */
    startsAtComments?: boolean
  }

/** The comments below a piece of content, and the sheet in which the user adds one. */
export function CommentList({ newComment, onCommentChange, onSend, startsAtComments, ...list }: CommentListProps) {
  const answer = useStable((comment: NewComment) => onCommentChange(toImmutable<Partial<NewComment>>(comment)))
  const floors = useRef<ListViewHandle>(null)

  // Content that comes back does so at its own place.
  const start = useKept('start at comments', () => ({ isOver: false }))
  const canStart = startsAtComments && !start.isOver && !list.itemsData.isEmpty()
  // Pictures that come late move the first comment; the list follows it for a moment.
  const followsUntil = useRef(0)
  const showFirst = useStable(() => {
    if (Date.now() < followsUntil.current) floors.current?.scrollToIndex({ index: 0, animated: false })
  })
  const stay = () => {
    followsUntil.current = 0
  }
  useEffect(() => {
    if (!canStart) return
    const timer = setTimeout(() => {
      start.isOver = true
      followsUntil.current = Date.now() + FOLLOW_TIME
      showFirst()
    }, START_DELAY)
    return () => clearTimeout(timer)
  }, [canStart, showFirst, start])

  const send = async () => {
    const isAnswer = newComment?.get('clientName')
    const isSent = await onSend()
    // An answer stands below its comment, where the user is. Others come first, maybe far above.
    if (isSent && !isAnswer && !list.itemsData.isEmpty()) {
      floors.current?.scrollToIndex({ index: 0, viewPosition: BELOW_HEADER })
    }
    return isSent
  }

  return (
    <>
      <ListView
        {...list}
        ref={floors}
        cell={CommentCell}
        action={answer}
        onContentSizeChange={showFirst}
        onTouchStart={stay}
      />
      <NewCommentModal newComment={newComment} onCommentChange={onCommentChange} onSend={send} />
    </>
  )
}
