import { type ComponentType, useEffect } from 'react'
import { AppRegistry } from 'react-native'
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context'
import { appRestart } from './appRestart'
import { InAppToast } from './inAppToast'
import { windowMetrics } from './windowMetrics'

interface MeasuredAppProps {
  /** Loads the app's code and returns its root component. */
  load(): ComponentType
  /** Initial props that the phone passes to the root component. */
  props: object
}

/** Time in ms after which a new window width counts as permanent, and not as part of an animation. */
const WIDTH_CHANGE_DELAY_MS = 1000

/**
 * Registers the app's root component. The app's code is loaded only after the phone has reported the window size,
 * because the modules compute their styles from that size when they load.
 */
export function mount(name: string, load: MeasuredAppProps['load']) {
  AppRegistry.registerComponent(name, () => (props) => (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <MeasuredApp load={load} props={props} />
      <InAppToast />
    </SafeAreaProvider>
  ))
}

let App: ComponentType | undefined
let permanentWidth = 0

function MeasuredApp({ load, props }: MeasuredAppProps) {
  const { width, height } = useSafeAreaFrame()
  const { top, bottom } = useSafeAreaInsets()
  if (!App) {
    Object.assign(windowMetrics, { width, height, top, bottom })
    App = load()
    // If the app has started in landscape, the phone is about to turn it upright. Remember the landscape width: the
    // effect below then notices the change, and restarts the app to compute the styles for the new width.
    if (width > height) permanentWidth = width
  }

  // Restart the app when the window's width has changed permanently, e.g. because a foldable phone was unfolded or the
  // display size was changed in the settings: the styles have to be computed again. Ignore the height: on some phones
  // it changes when the keyboard opens, and a restart would interrupt the user's typing.
  useEffect(() => {
    const isFullScreenVideo = width > height
    if (isFullScreenVideo) return
    const timer = setTimeout(() => {
      if (permanentWidth && permanentWidth !== width) appRestart.begin()
      permanentWidth = width
    }, WIDTH_CHANGE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [width, height])

  return <App {...props} />
}
