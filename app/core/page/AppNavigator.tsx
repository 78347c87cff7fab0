import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack'
import { Component, type ComponentType, type ReactNode, useEffect } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { ProgressHUD } from '@/core/dialog/ProgressHUD'
import { errorHandle } from '@/core/errors/errorHandle'
import { ImageLoadingProvider } from '@/core/framework/ImageLoadingProvider'
import { applyStatusBar } from '@/core/framework/statusBar'
import { focusEvents } from '@/core/navigation/focusEvents'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { getRouteUrl, type NavigationState, type RootNavigator, TABS_ROUTE } from '@/core/navigation/rootNavigator'
import { isTransitionSkipped, transitionSpec } from '@/core/navigation/transition'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { touchFilterProps } from '@/core/overlay/SecondTapShield'
import { getRoutePath } from '@/core/router/url'
import { message } from '@/core/util/message'
import { BACK_RESULT_AFTER_EXIT, backButton } from '@/platform/backButton'
import { browserHistory } from '@/platform/browserHistory'
import { systemModule } from '@/platform/system'
import { Footer } from './Footer'
import { page } from './page'
import type { PageEntry, RouterTable, TabRoute } from './routerTable'
import { type ScreenProps, ViewController } from './ViewController'

/** A second press of the back button within this time, in ms, exits the app. */
const EXIT_CONFIRM_TIMEOUT_MS = 1000

const Stack = createStackNavigator()
const Tabs = createBottomTabNavigator()

/**
 * Returns the screen component for a route. `entry.page` is undefined until the route's code has been loaded, which
 * happens before a screen opens.
 */
function createViewController(entry: PageEntry): ComponentType<ScreenProps> {
  return (props) =>
    entry.page && (
      <ImageLoadingProvider>
        <ViewController {...props} Controller={entry.page} />
      </ImageLoadingProvider>
    )
}

function createTabbar(tabs: readonly TabRoute[]) {
  const screens = tabs.map(({ path, controller }) => (
    <Tabs.Screen key={path} name={path} component={createViewController(controller) as ComponentType} />
  ))
  return () => (
    <Tabs.Navigator
      backBehavior="none"
      screenOptions={{ headerShown: false }}
      tabBar={({ state }) => <Footer selectedIndex={state.index} />}
    >
      {screens}
    </Tabs.Navigator>
  )
}

/**
 * Returns the id by which the navigator recognizes a screen that is already open: the path of its address. The query
 * isn't part of the id, as it only says where the user came from.
 */
const getScreenPath = ({ params }: { params?: { url?: string } }) => getRoutePath(params?.url ?? '')

function createRoutes(routers: RouterTable) {
  return Object.entries(routers).map(([name, entry]) => {
    if ('load' in entry) {
      const getId = entry.isSingleInstance ? getScreenPath : undefined
      return (
        <Stack.Screen key={name} name={name} getId={getId} component={createViewController(entry) as ComponentType} />
      )
    }
    return <Stack.Screen key={name} name={TABS_ROUTE} initialParams={{ url: name }} component={createTabbar(entry)} />
  })
}

interface AppNavigatorProps {
  routers: RouterTable
  onChangeUrl(address: string): void
}

/**
 * Handles the phone's back button. Rendered after the navigator, which listens to the button too: the listener added
 * last is called first.
 */
function BackButtonHandler({ onBack }: { onBack(): boolean }) {
  useEffect(() => backButton.add(onBack), [onBack])
  return null
}

/** Renders the stack of screens, the overlays above them, and the loading spinner on top. */
export class AppNavigator extends Component<AppNavigatorProps, { isHudVisible: boolean; isOpening: boolean }> {
  override state = { isHudVisible: false, isOpening: false }
  private navigation?: NavigationState
  private navigator: RootNavigator | null = null
  private canExit = false

  /** Created only once, not in `render`: the screens don't depend on the component's state. */
  private screens = (
    <Stack.Navigator
      initialRouteName={TABS_ROUTE}
      screenOptions={{
        headerShown: false,
        animation: 'default',
        transitionSpec,
        cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
        gestureEnabled: true,
        gestureDirection: 'horizontal',
        gestureResponseDistance: 30,
        cardStyle: { flex: 1 },
      }}
    >
      {createRoutes(this.props.routers)}
    </Stack.Navigator>
  )

  setHudVisible(isHudVisible: boolean) {
    this.setState({ isHudVisible })
  }

  /** Shows or hides the spinner for a pending navigation. */
  setOpening(isOpening: boolean) {
    this.setState({ isOpening })
  }

  /** Does nothing: on Android, there is no space below the screens to hide. */
  setSpaceHidden(_isHidden: boolean) {}

  private setNavigator = (navigator: unknown) => {
    this.navigator = navigator as typeof this.navigator
  }

  /**
   * Called when the navigator has rendered its first state. The navigator doesn't call `onStateChange` for that state.
   */
  private onReady = () => {
    this.onStateChange()
    page.setNavigator(this.navigator)
  }

  private onStateChange = () => {
    const next = this.navigator?.getRootState()
    if (!next) return
    const previous = this.navigation
    this.navigation = next
    const current = getRouteUrl(next.routes.at(-1))
    this.props.onChangeUrl(current)
    navigationStateListenerCenter.dispatch(previous, next)
    const hasNewTop = previous && previous.routes.at(-1)?.key !== next.routes.at(-1)?.key
    focusEvents.handleStateChange(hasNewTop && !isTransitionSkipped())
    // While the tabs are on top, report the address of the selected tab, so that reloading the browser returns to it.
    browserHistory.update(getRouteUrl(this.navigator?.getCurrentRoute()), next.routes.length)
  }

  private onBack = () => {
    if (this.state.isOpening) {
      page.cancelPendingNavigation()
      return true
    }
    if (page.getCurrentRoutes().length !== 1) {
      // With a number, `back` doesn't ignore quick repeated calls: each press of the phone's button closes a screen.
      if (!page.hideView()) page.back(1)
      return true
    }
    if (page.hideView()) return true
    if (this.canExit) {
      systemModule.exitApp()
      return BACK_RESULT_AFTER_EXIT
    }
    message('再按一次返回键退出应用')
    this.canExit = true
    setTimeout(() => {
      this.canExit = false
    }, EXIT_CONFIRM_TIMEOUT_MS)
    return true
  }

  override componentDidMount() {
    page.appNavigatorRef = this
    browserHistory.connect(page)
    StatusBar.setTranslucent?.(true)
    applyStatusBar()
  }

  override componentWillUnmount() {
    // When the app is reopened, the new `AppNavigator` may mount before the old one unmounts. In that case,
    // keep the references to the new one.
    if (page.appNavigatorRef !== this) return
    page.setNavigator(null)
    page.appNavigatorRef = null
  }

  override componentDidCatch(error: Error) {
    errorHandle(error)
  }

  override render(): ReactNode {
    const { isHudVisible, isOpening } = this.state
    return (
      <View style={styles.app} {...touchFilterProps}>
        <View style={styles.app}>
          <NavigationContainer
            ref={this.setNavigator}
            onReady={this.onReady}
            onStateChange={this.onStateChange}
            // Ignore actions without effect, such as going back from the first screen. By default they log an error.
            onUnhandledAction={() => {}}
            documentTitle={{ enabled: false }}
          >
            {this.screens}
          </NavigationContainer>
        </View>
        <BackButtonHandler onBack={this.onBack} />
        <Dialog ref={overlays.setHost} />
        <ProgressHUD isVisible={isHudVisible || isOpening} isDismissible={false} overlayColor="rgba(0, 0, 0, 0.11)" />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  app: { flex: 1, backgroundColor: '#fff' },
})
