import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native'
import { Keyboard } from 'react-native'
import { privacyConsent } from '@/core/device/privacyConsent'
import { AlertView } from '@/core/dialog/AlertView'
import { message } from '@/core/dialog/message'
import { getFocusedController } from '@/core/framework/focusedController'
import { getStatusBarOption } from '@/core/framework/statusBar'
import { HOST } from '@/core/http/hosts'
import type { OverlayElement } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import type { Address } from '@/core/router/address'
import { linkOpener } from '@/core/router/linkOpener'
import type { RouterTable } from '@/core/router/page'
import { type ParsedRoute, parseUrl } from '@/core/router/parseUrl'
import { withQuery } from '@/core/router/url'
import { loginClientModel, type SessionClient } from '@/core/session/loginClientModel'
import { currentUrl } from './currentUrl'
import { type NavigationRoute, type RootNavigator, TABS } from './rootNavigator'
import { instantly } from './transition'

/** What the page service asks of the mounted root navigator. */
interface NavigatorView {
  routes: readonly NavigationRoute[]
  setHudVisible(isVisible: boolean): void
  setSpaceHidden(isHidden: boolean): void
}

type LoggedIn = (client: SessionClient) => void

/** The one way to open, close and cover screens. */
export class Page {
  routers!: RouterTable
  appNavigatorRef: NavigatorView | null = null
  markRouter?: NavigationRoute
  /** Where the user was going when the marked screen was left; runs on the return to it. */
  afterMark?: () => void
  /** The beginnings of accepted deep links. */
  validatePrefixs = ['pqo://', HOST]

  private navigator: RootNavigator | null = null
  private setReady!: () => void
  private ready = new Promise<void>((resolve) => {
    this.setReady = resolve
  })

  // Navigation

  /** Opens an address: a tab is selected, anything else is a new screen. */
  async go<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    if (!route) return false
    return this.dispatch(route.isTabbar ? this.toRoute(route) : StackActions.push(route.routeName, route.data))
  }

  /** Returns to the route's screen when it is open, else opens it. */
  async navigate<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    return route ? this.dispatch(this.toRoute(route)) : undefined
  }

  async replaceCurrent<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    if (!route) return
    if (route.isTabbar) return this.dispatch(this.toRoute(route))
    // The tabs stay below: without them there is no way home.
    const isOnTabs = this.navigator?.getRootState().routes.at(-1)?.name === TABS
    return this.dispatch((isOnTabs ? StackActions.push : StackActions.replace)(route.routeName, route.data))
  }

  /** Ends a flow of several screens: back to where it began, with this address in that screen's place. */
  async replaceMark<A extends string>(address: Address<A>) {
    await this.backToMark()
    return this.replaceCurrent(address)
  }

  async back(count?: number | string) {
    return this.dispatch(StackActions.pop(typeof count === 'number' && !Number.isNaN(count) ? count : 1))
  }

  async backToTop(address?: string) {
    if (address) return this.navigate(address)
    return instantly(() => this.dispatch(StackActions.popToTop()))
  }

  /** Remembers the top screen, to return to it when a flow is done. */
  markCurrentRoute() {
    this.afterMark = undefined
    this.markRouter = this.getCurrentRoutes().at(-1) ?? this.markRouter
  }

  async backToMark(callback?: (isFound: boolean) => void) {
    const mark = this.markRouter
    this.markRouter = undefined
    const routes = this.getCurrentRoutes()
    const place = mark && this.navigator ? routes.findIndex((route) => route.key === mark.key) : -1
    const above = routes.length - place - 1
    if (place >= 0 && above > 0) await this.back(above)
    if (!mark || !this.navigator) await this.back()
    callback?.(place >= 0)
    this.afterMark?.()
    this.afterMark = undefined
    return place >= 0
  }

  private toRoute({ routeName, data, isTabbar }: ParsedRoute) {
    // Without `pop` the navigator would open a second screen of the route above the first.
    const options = { pop: true }
    return isTabbar
      ? CommonActions.navigate(TABS, { screen: routeName, params: data }, options)
      : CommonActions.navigate(routeName, data, options)
  }

  private dispatch(action: NavigationAction) {
    if (!this.navigator) return false
    this.navigator.dispatch(action)
    return true
  }

  /** Everything that is settled before a screen opens; gives nothing when none shall. */
  private async beforeGo(address: string): Promise<ParsedRoute | undefined> {
    Keyboard.dismiss()
    if (await linkOpener.openURL(address)) return
    const route = parseUrl(address, this.routers)
    const { url } = route.data
    if (url === currentUrl.get()) return
    if (!(await this.loadPage(route.routeName))) return
    if (route.mustLogin) {
      await new loginClientModel().getInitPromise()
      if (!this.checkLogin(undefined, false, address)) return
    }
    // The same address asked for twice in one turn waits as long as the first: it opens one screen.
    if (url === currentUrl.get()) return
    currentUrl.set(url)
    await this.ready
    return route
  }

  private async loadPage(routeName: string) {
    const tab = this.routers.index.find((route) => route.path === routeName)
    const entry = tab?.controller ?? this.routers[routeName]
    if (!('load' in entry)) return true
    try {
      await entry.load()
      return true
    } catch (error) {
      console.warn(error)
      message('页面加载失败，请重试')
      return false
    }
  }

  // The current screen

  getCurrentUrl = currentUrl.get
  onChangeUrl = currentUrl.set

  getCurrentRoutes(): readonly NavigationRoute[] {
    return this.appNavigatorRef?.routes ?? []
  }

  /** Lets the current screen fetch again. */
  reload() {
    getFocusedController()?.onResume?.()
  }

  update(controller?: { __update(): void }) {
    controller?.__update()
  }

  getStatusBarOption = getStatusBarOption

  setSpaceHidden(isHidden: boolean) {
    this.appNavigatorRef?.setSpaceHidden(isHidden)
  }

  // Start

  setRouter(routers: RouterTable) {
    this.routers = routers
  }

  validateLink(address: string) {
    if (address === HOST || address === `${HOST}/`) return false
    const [scheme, host] = this.validatePrefixs
    return address.startsWith(scheme) || ['/', '?', '#'].some((next) => address.startsWith(host + next))
  }

  setNavigator = (navigator: RootNavigator | null) => {
    this.navigator = navigator
    if (navigator) this.setReady()
  }

  // Login and privacy

  /** Runs the action for a logged-in user; leads a guest to the login page unless `isSilent`. */
  checkLogin(action?: LoggedIn | null, isSilent?: boolean, redirect?: string) {
    return this.guard((address) => this.navigate(address), action, isSilent, redirect)
  }

  /** The login gate. `open` opens the login page. */
  guard(open: (address: string) => void, action?: LoggedIn | null, isSilent?: boolean, redirect?: string) {
    const client = new loginClientModel().get()
    if (Number(client.get('clientId')) || 0) {
      action?.(client)
      return true
    }
    if (isSilent) return false
    if (privacyConsent.isBasic()) this.promptAgreePrivacy()
    else {
      this.markCurrentRoute()
      open(withQuery('login', { redirect }))
    }
    return false
  }

  promptAgreePrivacy() {
    const agree = async () => {
      const isAgreed = await privacyConsent.agree()
      message(isAgreed ? '已同意《隐私政策》，请重新操作' : '开启失败，请稍后重试')
    }
    this.showView(
      <AlertView
        title="需要先同意《隐私政策》"
        text={
          '你此前选择了不同意《隐私政策》，因此登录、发布、购买、消息推送等服务暂不可用。\n\n同意后即可开启完整功能，浏览食谱、搜索等基本功能始终可用。'
        }
        buttons={[{ text: '同意并开启完整功能', onPress: agree }, { text: '返回' }]}
      />,
    )
  }

  // Overlays

  showView(
    view: OverlayElement,
    withoutBg?: boolean,
    zIndex = 0,
    nodeCallback?: (node: number) => void,
    dontDismissKeyboard?: boolean,
    cantBackpress?: boolean,
  ) {
    return overlays.showView({ view, withoutBg, zIndex, nodeCallback, dontDismissKeyboard, cantBackpress })
  }

  hideView(node?: number) {
    return overlays.hideView(node)
  }

  updateView(node?: number, view?: OverlayElement) {
    overlays.updateView(node, view)
  }

  showLoading() {
    this.appNavigatorRef?.setHudVisible(true)
  }

  hideLoading() {
    this.appNavigatorRef?.setHudVisible(false)
  }
}

export const page = new Page()
