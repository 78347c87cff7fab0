import { TextButton, type TextButtonProps } from '@/components/ui/TextButton'
import { useCurrentUserId } from '@/core/session/useCurrentUserId'

interface FollowButtonProps extends Omit<TextButtonProps, 'title' | 'highlight' | 'highlightTitle'> {
  title?: string
  /** Id of the user to follow. The button is hidden if this is the current user. */
  clientId: number | undefined
  /** Whether the current user already follows this user; the server sends 1 or 0. */
  isFollow?: number | boolean
}

/**
 * A button to follow or unfollow a user. It sends no request itself: `onPress` has to, e.g. by calling `followRowUser`.
 */
export function FollowButton({ title = '+关注', clientId, isFollow, ...button }: FollowButtonProps) {
  const isCurrentUser = useCurrentUserId() === clientId
  return isCurrentUser ? null : (
    <TextButton title={title} highlightTitle="已关注" highlight={Boolean(isFollow)} {...button} />
  )
}
