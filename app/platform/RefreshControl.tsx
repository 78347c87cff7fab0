import { RefreshControl as NativeRefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '@/core/style/colors'

export interface PullProps extends RefreshControlProps {
  /** The list runs bottom-up, and so does the pull. */
  inverted?: boolean | null
}

/** Pull-to-refresh: the `refreshControl` of a list or scroll view. */
export const RefreshControl = ({ inverted: _, ...props }: PullProps) => (
  <NativeRefreshControl colors={[colors.orangeB]} {...props} />
)
