import { CommentInputModal } from './CommentInputModal'
import { type CommentDraft, emptyCommentDraft } from './commentModel'
import { getCommentDraftName } from './writeComment'

export interface NewCommentModalProps {
  /**
   * The comment that the user is writing. The sheet is open while this comment has a `contentId`: the id of the content
   * or the comment that it replies to.
   */
  newComment?: CommentDraft
  /** Called with the finished comment before `onSend`, and with an empty comment when the user closes the sheet. */
  onCommentChange(comment: CommentDraft): void
  /** Sends the comment that `onCommentChange` was called with. Resolves to true if the server accepted it. */
  onSend(): Promise<boolean>
}

export function NewCommentModal({ newComment = emptyCommentDraft, onCommentChange, onSend }: NewCommentModalProps) {
  const clientName = newComment.get('clientName')
  return (
    <CommentInputModal
      visible={Boolean(newComment.get('contentId'))}
      title="回复"
      draftName={getCommentDraftName(newComment.get('contentId'))}
      placeholder={clientName ? `@${clientName},请输入评论` : '请输入评论'}
      confirm={(text) => {
        onCommentChange(newComment.set('text', text))
        return onSend()
      }}
      cancel={() => onCommentChange(emptyCommentDraft)}
    />
  )
}
