import { CommentInputModal } from './CommentInputModal'
import { noComment, type PendingComment } from './commentModel'
import { commentDraft } from './writeComment'

export interface NewCommentProps {
  /** What the user is writing; the sheet is open while it answers something. */
  newComment?: PendingComment
  /** Hands the owner the comment to send; an empty one when the user has closed the sheet. */
  onCommentChange(comment: PendingComment): void
  /** Resolves to whether the service took the comment. */
  onSend(): Promise<boolean>
}

/** The sheet in which the user writes a comment or an answer to one. */
export function NewCommentModal({ newComment = noComment, onCommentChange, onSend }: NewCommentProps) {
  const clientName = newComment.get('clientName')
  return (
    <CommentInputModal
      visible={Boolean(newComment.get('contentId'))}
      title="回复"
      unsent={{ draft: commentDraft(newComment.get('contentId')) }}
      placeholder={clientName ? `@${clientName},请输入评论` : '请输入评论'}
      // Who has to log in to send it finds it as it was, also without a login.
      text={newComment.get('text')}
      confirm={(text) => {
        onCommentChange(newComment.set('text', text))
        return onSend()
      }}
      cancel={() => onCommentChange(noComment)}
    />
  )
}
