import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack'
import { Component, type ComponentType, type ReactNode, useEffect } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { ProgressHUD } from '@/core/dialog/ProgressHUD'
import { errorHandle } from '@/core/errors/errorHandle'
import { applyStatusBar } from '@/core/framework/statusBar'
import { focusEvents } from '@/core/navigation/focusEvents'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import { addressOf, type NavigationState, type RootNavigator, TABS } from '@/core/navigation/rootNavigator'
import { isInstant, transitionSpec } from '@/core/navigation/transition'
import { Dialog } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import { touchProps } from '@/core/overlay/SecondTapShield'
import { pathOf } from '@/core/router/url'
import { message } from '@/core/util/message'
import { address } from '@/platform/address'
import { backButton, HAS_LEFT } from '@/platform/backButton'
import { systemModule } from '@/platform/system'
import { Footer } from './Footer'
import { page } from './page'
import type { PageEntry, RouterTable, TabRoute } from './routerTable'
import { type ScreenProps, ViewController } from './ViewController'

/** A second press of the back button within this time leaves the app. */
const EXIT_TIME = 1000

const Stack = createStackNavigator()
const Tabs = createBottomTabNavigator()

/** A screen that hosts the route's page. The page service has loaded it before it opens the screen. */
function createViewController(entry: PageEntry): ComponentType<ScreenProps> {
  return (props) => entry.page && <ViewController {...props} Controller={entry.page} isPersonal={entry.isPersonal} />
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

/** Tells two screens of a route apart. What follows the path in an address only says where the user comes from. */
const byPath = ({ params }: { params?: { url?: string } }) => pathOf(params?.url ?? '')

function createRoutes(routers: RouterTable) {
  return Object.entries(routers).map(([name, entry]) => {
    if ('load' in entry) {
      const getId = entry.isUnique ? byPath : undefined
      return (
        <Stack.Screen key={name} name={name} getId={getId} component={createViewController(entry) as ComponentType} />
      )
    }
    return <Stack.Screen key={name} name={TABS} initialParams={{ url: name }} component={createTabbar(entry)} />
  })
}

interface Props {
  routers: RouterTable
  onChangeUrl(address: string): void
}

/** Stands behind the navigator, which listens to the back button too: the newest listener is asked first. */
function BackListener({ onBack }: { onBack(): boolean }) {
  useEffect(() => backButton.add(onBack), [onBack])
  return null
}

/** The root of everything on screen: the stack of screens, the overlays above it, the spinner on top. */
export class AppNavigator extends Component<Props, { isHudVisible: boolean; isOpening: boolean }> {
  override state = { isHudVisible: false, isOpening: false }
  private navigation?: NavigationState
  private navigator: RootNavigator | null = null
  private canExit = false

  /** Built once: the screens do not depend on state. */
  private screens = (
    <Stack.Navigator
      initialRouteName={TABS}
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

  /** Shows that the code of a page is on its way. */
  setOpening(isOpening: boolean) {
    this.setState({ isOpening })
  }

  /** Drops the bottom margin of notched screens; there is none on this platform. */
  setSpaceHidden(_isHidden: boolean) {}

  private setNavigator = (navigator: unknown) => {
    this.navigator = navigator as typeof this.navigator
  }

  /** The navigator can be driven once it has drawn its first state, which it does not report by itself. */
  private onReady = () => {
    this.onStateChange()
    page.setNavigator(this.navigator)
  }

  private onStateChange = () => {
    const next = this.navigator?.getRootState()
    if (!next) return
    const previous = this.navigation
    this.navigation = next
    const current = addressOf(next.routes.at(-1))
    this.props.onChangeUrl(current)
    navigationStateListenerCenter.dispatch(previous, next)
    const hasNewTop = previous && previous.routes.at(-1)?.key !== next.routes.at(-1)?.key
    focusEvents.reported(hasNewTop && !isInstant())
    // The selected tab's address while the tabs are on top: what a reload shall come back to.
    address.report(addressOf(this.navigator?.getCurrentRoute()), next.routes.length)
  }

  private onBack = () => {
    if (this.state.isOpening) {
      page.stopOpening()
      return true
    }
    if (page.getCurrentRoutes().length !== 1) {
      // Who presses the phone's own button twice means two screens.
      if (!page.hideView()) page.back(1)
      return true
    }
    if (page.hideView()) return true
    if (this.canExit) {
      systemModule.exitApp()
      return HAS_LEFT
    }
    message('再按一次返回键退出应用')
    this.canExit = true
    setTimeout(() => {
      this.canExit = false
    }, EXIT_TIME)
    return true
  }

  override componentDidMount() {
    page.appNavigatorRef = this
    address.connect(page)
    StatusBar.setTranslucent?.(true)
    applyStatusBar()
  }

  override componentWillUnmount() {
    // A phone may start a new window before it closes the old one.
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
      <View style={styles.app} {...touchProps}>
        <View style={styles.app}>
          <NavigationContainer
            ref={this.setNavigator}
            onReady={this.onReady}
            onStateChange={this.onStateChange}
            // Such as a step back from the first screen, which does nothing.
            onUnhandledAction={() => {}}
            documentTitle={{ enabled: false }}
          >
            {this.screens}
          </NavigationContainer>
        </View>
        <BackListener onBack={this.onBack} />
        <Dialog ref={overlays.setHost} />
        <ProgressHUD isVisible={isHudVisible || isOpening} isDismissible={false} overlayColor="rgba(0, 0, 0, 0.11)" />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  app: { flex: 1, backgroundColor: '#fff' },
})
