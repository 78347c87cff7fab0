import { TextButton, type TextButtonProps } from '@/components/ui/TextButton'
import { useLoginClientId } from '@/core/session/useLoginClientId'
import { isFlagSet } from '@/core/util/isFlagSet'

interface FollowButtonProps extends Omit<TextButtonProps, 'title' | 'highlight' | 'highlightTitle'> {
  title?: string
  /** Id of the user to follow. The button is hidden if this is the current user. */
  clientId: number | undefined
  /** Whether the current user already follows this user; the server sends 1 or 0. */
  isFollow?: number | boolean
}

/** A button to follow or unfollow a user. It sends no request itself: `onPress` has to, e.g. by calling `followRow`. */
export function FollowButton({ title = '+关注', clientId, isFollow, ...button }: FollowButtonProps) {
  const isCurrentUser = useLoginClientId() === clientId
  return isCurrentUser ? null : (
    <TextButton title={title} highlightTitle="已关注" highlight={isFlagSet(isFollow)} {...button} />
  )
}
