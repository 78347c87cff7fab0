import type { NavigationAction } from '@react-navigation/native'
import { Component, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { mayLoseForms } from '@/core/dialog/confirmLeaving'
import { analyse } from '@/core/errors/analyse'
import { handleDrawingError } from '@/core/errors/Boundary'
import { errorHandle } from '@/core/errors/errorHandle'
import {
  CONTROLLER,
  type ControllerClass,
  type ControllerHooks,
  type ControllerMembers,
  startModels,
  type ViewClass,
} from '@/core/framework/createClass'
import { setFocusedController } from '@/core/framework/focusedController'
import { InteractionHelper } from '@/core/framework/interactionHelper'
import { applyStatusBar } from '@/core/framework/statusBar'
import { ControllerContext } from '@/core/framework/Views'
import { currentUrl } from '@/core/navigation/currentUrl'
import { focusEvents } from '@/core/navigation/focusEvents'
import { type NavigationRoute, rootNavigator } from '@/core/navigation/rootNavigator'
import { unsent } from '@/core/sending/unsent'
import { onUserLeave, userState } from '@/core/session/userState'
import { common } from '@/core/style/common'
import { ErrorPage } from './ErrorPage'
import { page } from './page'
import type { PageClass, PageEntry } from './routerTable'

/** Something is about to take the screen from the stack. */
interface RemoveEvent {
  preventDefault(): void
  data: { action: NavigationAction }
}

type ScreenEvent = 'focus' | 'blur' | 'transitionEnd' | 'beforeRemove'

export interface ScreenProps {
  navigation: { addListener(type: ScreenEvent, listener: (event: RemoveEvent) => void): () => void }
  route: { key: string; name: string; params?: { url?: string } }
}

interface HostProps extends ScreenProps, Pick<PageEntry, 'isPersonal'> {
  Controller: PageClass
}

type Hosted = ControllerHooks & ControllerMembers

const isController = (entry: PageClass): entry is ControllerClass =>
  (entry as Partial<ControllerClass>).TYPE === CONTROLLER

/** The root navigator has set the status bar of the app's first screen by the time that it gets focus. */
let isFirstFocus = true

/** Hosts one page for as long as its screen lives. */
export class ViewController extends Component<HostProps, { isError: boolean }> {
  override state = { isError: false }
  private controller?: Hosted
  private ViewClass?: ViewClass
  /** Calls the controller's method of that name, also for a view that ends something as it closes. */
  private action?: (name: string, ...args: unknown[]) => unknown
  private data: object = {}
  private content: unknown = null
  private isOnScreen = false
  private isFirstDisplay = true
  /** `onShow` has run since the user came to this screen. A tab gets focus twice. */
  private isShown = false
  private wasRefused = false
  private routeCount = 0
  /** From the moment it begins to slide in until another screen covers it. */
  private hasFocus = false
  /** The member that the screen was built for has left: it begins anew when somebody comes back to it. */
  private isLeftBehind = false
  private unsubscribe: (() => void)[] = []

  static getDerivedStateFromError() {
    return { isError: true }
  }

  constructor(props: HostProps) {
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
    if (!isController(Controller)) {
      this.ViewClass = Controller
      return
    }
    try {
      const controller = new Controller() as unknown as Hosted
      setFocusedController(controller)
      controller.__url = this.url
      controller.__key = this.props.route.key
      controller.__update = this.update
      const methods = controller as unknown as Record<string, (...args: unknown[]) => unknown>
      this.action = (name, ...args) => methods[name](...args)
      controller.__getContentRef = () => this.content
      startModels(controller)
      controller.initialize?.()
      controller.onCreate?.()
      this.isShown = true
      controller.onShow?.()
      this.data = controller.render()
      const view = controller.__viewClass
      this.ViewClass = view && 'content' in view ? view.content : (view as ViewClass)
      // Until now nothing is drawn: what its models change while they start is in `data`.
      this.controller = controller
    } catch (error) {
      // Without a view the host shows the error page, and its button builds the controller anew.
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
      // Also after an error: the fresh data may be what can be drawn.
      if (this.isOnScreen) this.setState({ isError: false })
    })
  }

  /** A hook that fails is reported: neither the other screens nor the re-render queue may wait for it. */
  private tell(hook: 'onShow' | 'onWillFocus' | 'onResume' | 'onPause' | 'onDestroy') {
    try {
      this.controller?.[hook]?.()
    } catch (error) {
      errorHandle(error, 'error')
    }
  }

  private resumeController() {
    if (!this.isFirstDisplay) this.tell('onResume')
    this.isFirstDisplay = false
    if (!this.isShown) this.tell('onShow')
    this.isShown = true
  }

  /**
   * Where a member logs out, or another one in, the screen closes by itself. The one below the login page is not back yet:
   * it begins anew, also for a guest who has declined to log in again, unless there is something unsent on it or it is
   * personal.
   */
  private staysForUser = () => {
    const { owner } = userState.get()
    if (this.props.isPersonal && !owner) return true
    // The login may succeed when its user has already stepped back to what the former member has left unsent.
    const isLateLogin = owner !== 0 && !page.isLoggingIn()
    return (this.hasFocus && !isLateLogin) || unsent.isInFront(this.props.route.key)
  }

  private beginAnew = () => {
    if (this.isLeftBehind) return
    this.tell('onDestroy')
    this.isLeftBehind = true
    // What it still waits for or tries again must not take the next member's screen for its own.
    if (this.controller) this.controller.__key = undefined
    this.controller = undefined
    if (this.hasFocus) setFocusedController()
    const { isPersonal, route } = this.props
    if (isPersonal) page.closeAll(({ key }) => key === route.key)
    else this.forceUpdate(() => this.hasFocus && this.comeBack())
  }

  /** Builds the screen for who is here now, if it was left behind. */
  private comeBack() {
    if (!this.isLeftBehind) return
    this.isLeftBehind = false
    this.isFirstDisplay = true
    this.rebuild()
  }

  private rebuild() {
    this.state = { isError: false }
    this.build()
    this.setState(this.state)
  }

  private willFocus = () => {
    this.hasFocus = true
    this.comeBack()
    if (isFirstFocus) {
      isFirstFocus = false
      return
    }
    applyStatusBar(this.controller?.renderStatusBar?.())
    this.tell('onWillFocus')
    InteractionHelper.pause()
    if (page.getCurrentRoutes().length <= 1) {
      this.resumeController()
      InteractionHelper.resume()
    }
  }

  private didFocus = () => {
    // Another screen may have covered it on its way, and is the one that has arrived.
    if (!this.hasFocus) return
    setFocusedController(this.controller)
    this.routeCount = page.getCurrentRoutes().length
    analyse.trackPageView(this.url)
    this.resumeController()
    InteractionHelper.resume()
  }

  private didBlur = () => {
    this.hasFocus = false
    this.isShown = false
    this.isFirstDisplay = false
    // A screen that was popped leaves fewer routes behind: it is destroyed, not paused.
    if (page.getCurrentRoutes().length >= this.routeCount) this.tell('onPause')
  }

  /** The controller is asked when the forms over its page have agreed: nobody answers two questions at once. */
  private mayClose() {
    const canClose = () => this.controller?.canClose?.() ?? true
    const answer = mayLoseForms(this.props.route.key)
    return answer === true ? canClose() : answer.then((isAllowed) => isAllowed && canClose())
  }

  private beforeRemove = async (event: RemoveEvent) => {
    const answer = this.mayClose()
    if (answer === true) return
    event.preventDefault()
    const { key, name, params } = page.getCurrentRoutes().at(-1) as NavigationRoute
    // The page service took the next address for the current one.
    currentUrl.set(params?.url || name)
    const isAllowed = await answer
    // The same step leads elsewhere once another screen is in front.
    if (isAllowed && page.getCurrentRoutes().at(-1)?.key === key) rootNavigator.dispatch(event.data.action)
  }

  private reload = () => {
    if (!this.controller) return this.rebuild()
    this.controller.onCreate?.()
    this.controller.onShow?.()
    this.setState({ isError: false })
  }

  override componentDidMount() {
    this.isOnScreen = true
    const { navigation } = this.props
    this.unsubscribe = [
      onUserLeave(this.beginAnew, this.staysForUser),
      unsent.add((key) => key === this.props.route.key && this.controller?.hasUnsent?.() === true),
      focusEvents.subscribe(navigation, {
        willFocus: this.willFocus,
        didFocus: this.didFocus,
        didBlur: this.didBlur,
      }),
      // A screen that has left the stack still tells when it has slid out, but to itself alone.
      navigation.addListener('transitionEnd', focusEvents.transitionEnd),
      navigation.addListener('beforeRemove', this.beforeRemove),
    ]
  }

  override componentWillUnmount() {
    this.isOnScreen = false
    this.tell('onDestroy')
    // What comes late draws nothing any more.
    this.controller = undefined
    for (const end of this.unsubscribe) end()
  }

  override componentDidCatch(error: Error) {
    handleDrawingError(error)
    // A refusal may pass: the view is drawn again, but only once, or it would be drawn for ever.
    if (error.name === 'BUSINESS' && !this.wasRefused) {
      this.wasRefused = true
      this.setState({ isError: false })
    }
  }

  override render(): ReactNode {
    const { ViewClass } = this
    // Nobody sees the former member's data while the screen slides into view.
    if (this.isLeftBehind) return <View style={styles.page} />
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
