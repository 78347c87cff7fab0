import { TextButton, type TextButtonProps } from '@/components/ui/TextButton'
import { useLoginClientId } from '@/core/session/useLoginClientId'
import { isMarked } from '@/core/util/isMarked'

interface FollowButtonProps extends Omit<TextButtonProps, 'title' | 'highlight' | 'highlightTitle'> {
  title?: string
  /** Whom it follows. Users can't follow themselves, so it is left out for them. */
  clientId: number | undefined
  /** As the user's record has it: 1 when the user is followed. */
  isFollow?: number | boolean
}

/** Follows a user, or ends that: `onPress` is `followRow` of the list, or the like. */
export function FollowButton({ title = '+关注', clientId, isFollow, ...button }: FollowButtonProps) {
  const isOneself = useLoginClientId() === clientId
  return isOneself ? null : (
    <TextButton title={title} highlightTitle="已关注" highlight={isMarked(isFollow)} {...button} />
  )
}
