import { RefreshControl as NativeRefreshControl, type RefreshControlProps } from 'react-native'
import { colors } from '@/core/style/colors'

export interface PullToRefreshProps extends RefreshControlProps {
  /** Whether the list is inverted, i.e. starts at the bottom, so that the user pulls up to refresh. */
  inverted?: boolean | null
}

/** Pull-to-refresh: pass it as the `refreshControl` of a list or scroll view. */
export const RefreshControl = ({ inverted: _, ...props }: PullToRefreshProps) => (
  <NativeRefreshControl colors={[colors.orangeB]} {...props} />
)
