import { type ComponentType, useEffect } from 'react'
import { AppRegistry } from 'react-native'
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context'
import { DrawnToast } from './drawnToast'
import { frame } from './frame'
import { restart } from './restart'

interface AppProps {
  /** Reads the app, and gives its root component. */
  load(): ComponentType
  /** What the phone starts it with. */
  props: object
}

/** A width that has lasted so long is not that of a window on its way. */
const LASTING = 1000

/**
 * All styles are made with the measures of the window, which may not exist yet when the phone runs the script. So the
 * app is read as soon as they are known.
 */
export function mount(name: string, load: AppProps['load']) {
  AppRegistry.registerComponent(name, () => (props) => (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <MeasuredApp load={load} props={props} />
      <DrawnToast />
    </SafeAreaProvider>
  ))
}

let App: ComponentType | undefined
let lastingWidth = 0

function MeasuredApp({ load, props }: AppProps) {
  const { width, height } = useSafeAreaFrame()
  const { top, bottom } = useSafeAreaInsets()
  if (!App) {
    Object.assign(frame, { width, height, top, bottom })
    App = load()
  }

  // A phone that is unfolded, or whose user wants everything larger, needs the styles anew. What changes the height
  // alone may be a keyboard, above which some phones shorten the window: nobody's typing may end by that.
  useEffect(() => {
    const isFilmOnItsSide = width > height
    if (isFilmOnItsSide) return
    const timer = setTimeout(() => {
      if (lastingWidth && lastingWidth !== width) restart.begin()
      lastingWidth = width
    }, LASTING)
    return () => clearTimeout(timer)
  }, [width, height])

  return <App {...props} />
}
