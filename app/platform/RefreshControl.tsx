import { RefreshControl as NativeRefreshControl, type RefreshControlProps } from 'react-native'

/** Pull-to-refresh: the `refreshControl` of a list or scroll view. */
export const RefreshControl = (props: RefreshControlProps) => <NativeRefreshControl {...props} />
