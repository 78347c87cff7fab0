import { AppNavigator } from './page/AppNavigator'
import { page } from './page/page'
import { _handleInitialLink } from './router/deepLinks'

export interface AppProps {
  /** The payload of the notification that launched the app. */
  userInfo?: unknown
}

let hasStarted = false

/** Draws the app. However often the root draws, what launched it is handled once. */
export function run({ userInfo }: AppProps) {
  if (!hasStarted) {
    hasStarted = true
    _handleInitialLink(userInfo)
  }
  return <AppNavigator routers={page.routers} onChangeUrl={page.onChangeUrl} />
}
