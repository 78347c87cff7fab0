import { KeyboardAvoidingView, StyleSheet } from 'react-native'
import { _handleInitialLink } from './deepLinks'
import { AppNavigator } from './page/AppNavigator'
import { page } from './page/page'
import { common } from './style/common'

interface AppProps {
  /** The payload of the notification that launched the app. */
  userInfo?: unknown
}

let hasStarted = false

/** The root component. However often it draws, what launched the app is handled once. */
export function AppView({ userInfo }: AppProps) {
  if (!hasStarted) {
    hasStarted = true
    _handleInitialLink(userInfo)
  }
  return (
    // The window of an app that draws under the phone's bars does not shrink above the keyboard by itself. What bars and
    // lists leave free for the phone's buttons lies behind the keyboard.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-common.bottomSpace} style={styles.app}>
      <AppNavigator routers={page.routers} onChangeUrl={page.onChangeUrl} />
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#fff' } })
