import { TextButton, type TextButtonProps } from '@/components/ui/TextButton'

interface FollowButtonProps extends Omit<TextButtonProps, 'title' | 'highlight' | 'highlightTitle'> {
  /** As the user's record has it: 1 when the user is followed. */
  isFollow?: number | boolean
}

/** Follows a user, or ends that: `onPress` is `followRow` of the list, or the like. */
export const FollowButton = ({ isFollow, ...button }: FollowButtonProps) => (
  <TextButton title="+关注" highlightTitle="已关注" highlight={Boolean(isFollow)} {...button} />
)
