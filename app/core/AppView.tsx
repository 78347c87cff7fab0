import { useEffect } from 'react'
import { KeyboardAvoidingView, StyleSheet } from 'react-native'
import { _handleInitialLink } from './deepLinks'
import { AppNavigator } from './page/AppNavigator'
import { page } from './page/page'
import { common } from './style/common'

interface AppProps {
  /** The payload of the notification that launched the app. */
  userInfo?: unknown
}

/** The root component. It lives as long as the app's window: the script may outlive that, and have a new one later. */
export function AppView({ userInfo }: AppProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: what launched the app is handled once
  useEffect(() => _handleInitialLink(userInfo), [])
  return (
    // The window of an app that draws under the phone's bars does not shrink above the keyboard by itself. What bars and
    // lists leave free for the phone's buttons lies behind the keyboard.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-common.bottomSpace} style={styles.app}>
      <AppNavigator routers={page.routers} onChangeUrl={page.onChangeUrl} />
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#fff' } })
