import type { NavigationAction } from '@react-navigation/native'
import { Component, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { confirmDiscardingForms } from '@/core/dialog/confirmLeaving'
import { analyse } from '@/core/errors/analyse'
import { handleRenderError } from '@/core/errors/ErrorBoundary'
import { errorHandle } from '@/core/errors/errorHandle'
import {
  addModels,
  type BaseController,
  CONTROLLER_TYPE,
  type ControllerClass,
  type ControllerHooks,
  type ViewClass,
} from '@/core/framework/createClass'
import { setFocusedController } from '@/core/framework/focusedController'
import { InteractionHelper } from '@/core/framework/interactionHelper'
import { applyStatusBar } from '@/core/framework/statusBar'
import { ControllerContext } from '@/core/framework/Views'
import { currentUrl } from '@/core/navigation/currentUrl'
import { focusEvents } from '@/core/navigation/focusEvents'
import { type NavigationRoute, rootNavigator } from '@/core/navigation/rootNavigator'
import { common } from '@/core/style/common'
import { ErrorPage } from './ErrorPage'
import { page } from './page'
import type { PageClass } from './routerTable'

/** Sent before the navigator removes the screen. `preventDefault` keeps the screen open. */
interface RemoveEvent {
  preventDefault(): void
  data: { action: NavigationAction }
}

type ScreenEventType = 'focus' | 'blur' | 'transitionEnd' | 'beforeRemove'

export interface ScreenProps {
  navigation: { addListener(type: ScreenEventType, listener: (event: RemoveEvent) => void): () => void }
  route: { key: string; name: string; params?: { url?: string } }
}

interface ViewControllerProps extends ScreenProps {
  Controller: PageClass
}

type ControllerInstance = ControllerHooks & BaseController

const isControllerClass = (entry: PageClass): entry is ControllerClass =>
  (entry as Partial<ControllerClass>).TYPE === CONTROLLER_TYPE

/**
 * True until the first screen gets the focus after the app's start. `willFocus` does almost nothing for this screen:
 * its constructor has just called `onShow`, and `AppNavigator` has already set the status bar.
 */
let isStartupFocus = true

/**
 * Renders a page in its screen: creates the page's controller, calls its lifecycle hooks, and passes the data that the
 * controller renders to the page's view.
 */
export class ViewController extends Component<ViewControllerProps, { isError: boolean }> {
  override state = { isError: false }
  private controller?: ControllerInstance
  private ViewClass?: ViewClass
  /** Calls the controller's method with this name. Still works while the view unmounts, for its cleanup functions. */
  private action?: (name: string, ...args: unknown[]) => unknown
  private data: object = {}
  private content: unknown = null
  private isViewMounted = false
  private isFirstDisplay = true
  /**
   * Whether `onShow` has been called since the user came to this screen. Prevents a second call on tabs, where
   * `resumeController` runs twice each time.
   */
  private hasCalledOnShow = false
  private hasRetriedRender = false
  private routeCountOnFocus = 0
  /** True from the moment when the screen starts to slide in until another screen covers it. */
  private hasFocus = false
  private unsubscribe: (() => void)[] = []

  static getDerivedStateFromError() {
    return { isError: true }
  }

  constructor(props: ViewControllerProps) {
    super(props)
    InteractionHelper.pause()
    this.build()
  }

  private get url() {
    const { name, params } = this.props.route
    return params?.url || name
  }

  private build() {
    const { Controller } = this.props
    setFocusedController()
    if (!isControllerClass(Controller)) {
      this.ViewClass = Controller
      return
    }
    try {
      const controller = new Controller() as unknown as ControllerInstance
      setFocusedController(controller)
      controller.__url = this.url
      controller.__key = this.props.route.key
      controller.__update = this.update
      const methods = controller as unknown as Record<string, (...args: unknown[]) => unknown>
      this.action = (name, ...args) => methods[name](...args)
      controller.__getContentRef = () => this.content
      addModels(controller)
      controller.initialize?.()
      controller.onCreate?.()
      this.hasCalledOnShow = true
      controller.onShow?.()
      this.data = controller.render()
      const view = controller.__viewClass
      this.ViewClass = view && 'content' in view ? view.content : (view as ViewClass)
      // Set `this.controller` last, so that `update` ignores the changes that models have made until now: `data`
      // already contains them.
      this.controller = controller
    } catch (error) {
      // Without a `ViewClass`, `render` shows the error page, whose button creates the controller again.
      this.controller = undefined
      this.ViewClass = undefined
      this.state = { isError: true }
      errorHandle(error)
    }
  }

  private update = () => {
    InteractionHelper.addTask(() => {
      if (!this.controller) return
      this.data = this.controller.render()
      // Reset the error, too: the view may be able to render the new data.
      if (this.isViewMounted) this.setState({ isError: false })
    })
  }

  /**
   * Reports an error in the hook, but doesn't throw it: that would stop the queue of re-renders and the focus events of
   * other screens.
   */
  private callHook(hook: 'onShow' | 'onWillFocus' | 'onResume' | 'onPause' | 'onDestroy') {
    try {
      this.controller?.[hook]?.()
    } catch (error) {
      errorHandle(error, 'error')
    }
  }

  private resumeController() {
    if (!this.isFirstDisplay) this.callHook('onResume')
    this.isFirstDisplay = false
    if (!this.hasCalledOnShow) this.callHook('onShow')
    this.hasCalledOnShow = true
  }

  private rebuild() {
    this.state = { isError: false }
    this.build()
    this.setState(this.state)
  }

  private willFocus = () => {
    this.hasFocus = true
    if (isStartupFocus) {
      isStartupFocus = false
      return
    }
    applyStatusBar(this.controller?.renderStatusBar?.())
    this.callHook('onWillFocus')
    InteractionHelper.pause()
    if (page.getCurrentRoutes().length <= 1) {
      this.resumeController()
      InteractionHelper.resume()
    }
  }

  private didFocus = () => {
    // Ignore the event if another screen has covered this one during the transition.
    if (!this.hasFocus) return
    setFocusedController(this.controller)
    this.routeCountOnFocus = page.getCurrentRoutes().length
    analyse.trackPageView(this.url)
    this.resumeController()
    InteractionHelper.resume()
  }

  private didBlur = () => {
    this.hasFocus = false
    this.hasCalledOnShow = false
    this.isFirstDisplay = false
    // If the stack has become shorter, this screen was closed: it will be destroyed, not paused.
    if (page.getCurrentRoutes().length >= this.routeCountOnFocus) this.callHook('onPause')
  }

  /**
   * Returns whether the screen may close. Asks open forms first and then the controller, so that the user never sees
   * two confirmations at once.
   */
  private confirmClosing() {
    const canClose = () => this.controller?.canClose?.() ?? true
    const answer = confirmDiscardingForms(this.props.route.key)
    return answer === true ? canClose() : answer.then((isAllowed) => isAllowed && canClose())
  }

  private beforeRemove = async (event: RemoveEvent) => {
    const answer = this.confirmClosing()
    if (answer === true) return
    event.preventDefault()
    const { key, name, params } = page.getCurrentRoutes().at(-1) as NavigationRoute
    // Restore the current address: `currentUrl` already holds that of the next screen, which doesn't open for now.
    currentUrl.set(params?.url || name)
    const isAllowed = await answer
    // Repeat the navigation only if the same screen is still on top: otherwise the navigation would close another
    // screen.
    if (isAllowed && page.getCurrentRoutes().at(-1)?.key === key) rootNavigator.dispatch(event.data.action)
  }

  private reload = () => {
    if (!this.controller) return this.rebuild()
    this.controller.onCreate?.()
    this.controller.onShow?.()
    this.setState({ isError: false })
  }

  override componentDidMount() {
    this.isViewMounted = true
    const { navigation } = this.props
    this.unsubscribe = [
      focusEvents.subscribe(navigation, {
        willFocus: this.willFocus,
        didFocus: this.didFocus,
        didBlur: this.didBlur,
      }),
      // Listen on every screen: when a closed screen has slid out, the navigator notifies only that screen.
      navigation.addListener('transitionEnd', focusEvents.handleTransitionEnd),
      navigation.addListener('beforeRemove', this.beforeRemove),
    ]
  }

  override componentWillUnmount() {
    this.isViewMounted = false
    this.callHook('onDestroy')
    // Without a controller, `update` does nothing. Models may still call it when a response arrives after unmounting.
    this.controller = undefined
    for (const end of this.unsubscribe) end()
  }

  override componentDidCatch(error: Error) {
    handleRenderError(error)
    // A view may throw the server's error response ("BUSINESS"), which may be temporary. Render it again, but only
    // once, to avoid an endless loop.
    if (error.name === 'BUSINESS' && !this.hasRetriedRender) {
      this.hasRetriedRender = true
      this.setState({ isError: false })
    }
  }

  override render(): ReactNode {
    const { ViewClass } = this
    if (this.state.isError || !ViewClass) return <ErrorPage onReload={this.reload} />
    if (!this.controller) return <ViewClass />
    return (
      <ControllerContext.Provider value={this.controller}>
        <View style={styles.page}>
          <ViewClass
            {...this.data}
            action={this.action}
            ref={(view: unknown) => {
              this.content = view
            }}
          />
        </View>
      </ControllerContext.Provider>
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: common.color.backgroundColor } })
