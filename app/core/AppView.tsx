import { useEffect, useSyncExternalStore } from 'react'
import { KeyboardAvoidingView, StyleSheet } from 'react-native'
import { _handleInitialLink } from './deepLinks'
import { AppNavigator } from './page/AppNavigator'
import { page } from './page/page'
import { onUserLeave, userState } from './session/userState'
import { common } from './style/common'

interface AppProps {
  /** The payload of the notification that launched the app. */
  userInfo?: unknown
}

/**
 * The app's root component. It unmounts with the Android activity, but the JavaScript runtime may survive and mount it
 * again later: module state is kept then.
 */
export function AppView({ userInfo }: AppProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the initial link and notification are handled only once
  useEffect(() => _handleInitialLink(userInfo), [])
  const leaveCount = useSyncExternalStore(onUserLeave, userState.getLeaveCount)
  return (
    // Android doesn't resize the window of an edge-to-edge app when the keyboard opens. The negative offset avoids a
    // gap above the keyboard: pages already leave this space free for the navigation bar, which the keyboard covers.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-common.bottomSpace} style={styles.app}>
      {/* With a new key, all screens and overlays of a member unmount when the member leaves. */}
      <AppNavigator key={leaveCount} routers={page.routers} onChangeUrl={page.onChangeUrl} />
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#fff' } })
