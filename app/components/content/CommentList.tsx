import { ListView, type ListViewProps } from '@/components/ui/ListView'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { useStable } from '@/core/util/useStable'
import { type AnswerComment, CommentCell, type CommentCellStyles } from './CommentCell'
import type { FloorItem, NewComment } from './commentModel'
import { NewCommentModal, type NewCommentProps } from './NewCommentModal'

type FloorListProps = ListViewProps<Immutable<FloorItem>, AnswerComment, CommentCellStyles>

export type CommentListProps = Omit<FloorListProps, 'cell' | 'action'> & NewCommentProps

/** The comments below a piece of content, and the sheet in which the user adds one. */
export function CommentList({ newComment, onCommentChange, onSend, ...list }: CommentListProps) {
  const answer = useStable((comment: NewComment) => onCommentChange(toImmutable<Partial<NewComment>>(comment)))
  return (
    <>
      <ListView {...list} cell={CommentCell} action={answer} />
      <NewCommentModal newComment={newComment} onCommentChange={onCommentChange} onSend={onSend} />
    </>
  )
}
