import { CommonActions, StackActions } from '@react-navigation/native'
import { Keyboard } from 'react-native'
import { privacyConsent } from '@/core/device/privacyConsent'
import { AlertView } from '@/core/dialog/AlertView'
import { getFocusedController } from '@/core/framework/focusedController'
import { getStatusBarOption } from '@/core/framework/statusBar'
import { currentUrl } from '@/core/navigation/currentUrl'
import { returnMarks } from '@/core/navigation/returnMarks'
import {
  getRouteUrl,
  isLoginRoute,
  type RootNavigator,
  rootNavigator,
  TABS_ROUTE,
} from '@/core/navigation/rootNavigator'
import { runWithoutTransition } from '@/core/navigation/transition'
import type { OverlayElement } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import type { Address } from '@/core/router/address'
import { HOST } from '@/core/router/hosts'
import { isSameAddress } from '@/core/router/publicAddress'
import { withQuery } from '@/core/router/url'
import { loginClientModel, type SessionClient } from '@/core/session/loginClientModel'
import { loginState } from '@/core/session/loginState'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { isShortLink, linkOpener } from './linkOpener'
import { type ParsedRoute, parseUrl, WEB_PAGE_ROUTE } from './parseUrl'
import type { RouterTable } from './routerTable'

/** A spinner appears if the code or data for a screen takes longer than this to load, in ms. */
const SPINNER_DELAY_MS = 300
/** If the code of a page hasn't loaded after this time, in ms, the app shows an error message instead of the page. */
const PAGE_LOAD_TIMEOUT_MS = 15_000
/** Two taps on a back button within this time, in ms, count as one. */
const DOUBLE_TAP_MS = 300

/** Methods of `AppNavigator`, which can't be imported here, because it imports this file. */
interface AppNavigatorHandle {
  setHudVisible(isVisible: boolean): void
  setOpening(isOpening: boolean): void
  setSpaceHidden(isHidden: boolean): void
}

type LoggedInCallback = (client: SessionClient) => void

/** Opens and closes screens, and shows overlays above them. All code uses the shared instance `page`. */
export class Page {
  routers!: RouterTable
  appNavigatorRef: AppNavigatorHandle | null = null
  /** Prefixes of the deep links that the app accepts. */
  validatePrefixs = ['pqo://', HOST]

  /** Identifies the pending navigation. A newer navigation replaces this object, which cancels the older one. */
  private pendingNavigation?: object
  private hasJustGoneBack = false
  private navigatorReady!: Promise<void>
  private resolveNavigatorReady!: () => void

  constructor() {
    this.resetNavigatorReady()
  }

  /** Opens the address in a new screen, or selects its tab if it has one. Resolves to false if nothing opens. */
  async go<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    if (!route) return false
    return rootNavigator.dispatch(
      route.isTabbar ? this.toNavigateAction(route) : StackActions.push(route.routeName, route.data),
    )
  }

  /**
   * Opens the address of a notification or deep link. If its screen is already the current one, reloads that screen
   * instead, since there is probably new data.
   */
  async openFromOutside(address: string) {
    if (!this.isCurrentUrl(address)) return this.go(address)
    this.cancelPendingNavigation()
    this.reload()
    return true
  }

  /**
   * Returns to the open screen of this route by closing the screens above it, or opens a new screen if there is none.
   */
  async navigate<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    return route ? rootNavigator.dispatch(this.toNavigateAction(route)) : undefined
  }

  async replaceCurrent<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    if (!route) return
    if (route.isTabbar) return rootNavigator.dispatch(this.toNavigateAction(route))
    // Push instead of replacing the tabs: without them the user couldn't get back to the home screen.
    const isOnTabs = this.getCurrentRoutes().at(-1)?.name === TABS_ROUTE
    return rootNavigator.dispatch((isOnTabs ? StackActions.push : StackActions.replace)(route.routeName, route.data))
  }

  /**
   * For screens that only forward to another address: opens the address in place of the current screen. If the user has
   * to log in first, closes the current screen before the login page opens. Otherwise, going back from the login page
   * would lead to this screen, which would open the login page again.
   */
  async redirect<A extends string>(address: Address<A>) {
    const { mustLogin } = parseUrl(address, this.routers)
    if (!mustLogin || loginState.getClientId()) return this.replaceCurrent(address)
    this.pop(1)
    return this.go(address)
  }

  /**
   * Changes the address of the current screen without opening another one, for example after a new search on the same
   * screen. Reloading and sharing use the new address.
   */
  updateCurrentUrl<A extends string>(address: Address<A>) {
    rootNavigator.dispatch(CommonActions.setParams({ url: address }))
  }

  /**
   * Ends a flow of several screens: returns to the screen marked by `markCurrentRoute`, and opens the address in its
   * place.
   */
  async replaceMark<A extends string>(address: Address<A>) {
    await this.backToMark()
    return this.replaceCurrent(address)
  }

  /** Closes `count` screens. Without a number, closes one screen, and ignores the second tap of a double tap. */
  async back(count?: number | string) {
    this.cancelPendingNavigation()
    if (typeof count === 'number' && !Number.isNaN(count)) return this.pop(count)
    if (this.hasJustGoneBack) return false
    this.hasJustGoneBack = true
    setTimeout(() => {
      this.hasJustGoneBack = false
    }, DOUBLE_TAP_MS)
    return this.pop(1)
  }

  async backToTop(address?: string) {
    if (address) return this.navigate(address)
    return runWithoutTransition(() => rootNavigator.dispatch(StackActions.popToTop()))
  }

  /**
   * Marks the current screen, so that `backToMark` returns to it at the end of a flow of several screens, such as a
   * login, and calls `onReturn`. The mark is removed if the user returns to the screen in another way. A page that
   * calls this in `onCreate` stays marked until it closes.
   */
  markCurrentRoute(onReturn?: () => void) {
    returnMarks.add(onReturn)
  }

  /**
   * Returns to the last marked screen, or goes back one screen if there is none. Resolves to true if a screen was
   * marked.
   */
  async backToMark(callback?: (isFound: boolean) => void) {
    const { index, onReturn } = returnMarks.takeLatest()
    const isFound = index >= 0
    const above = isFound ? this.getCurrentRoutes().length - index - 1 : 1
    if (above > 0) this.pop(above)
    callback?.(isFound)
    onReturn?.()
    return isFound
  }

  /** Whether the address opens a screen of the app, not a web page. */
  isAppScreenUrl(address = '') {
    return parseUrl(address, this.routers).routeName !== WEB_PAGE_ROUTE
  }

  /** Whether users have to log in to open the screen. */
  isForMembers({ name }: { name: string }) {
    const entry = this.routers[name]
    return entry && 'load' in entry && entry.isForMembers === true
  }

  private pop = (count: number) => rootNavigator.dispatch(StackActions.pop(count))

  private toNavigateAction({ routeName, data, isTabbar }: ParsedRoute) {
    // Without `pop`, the navigator would push a second screen of the route instead of returning to the open one.
    const options = { pop: true }
    return isTabbar
      ? CommonActions.navigate(TABS_ROUTE, { screen: routeName, params: data }, options)
      : CommonActions.navigate(routeName, data, options)
  }

  /**
   * Prepares a navigation: lets other apps open their own links, loads the page's code, and sends guests to the login
   * page if necessary. Resolves to the route to open, or to undefined if no screen should open.
   */
  private async beforeGo(address: string): Promise<ParsedRoute | undefined> {
    Keyboard.dismiss()
    // The server sends an empty link for notices, ads and the like that lead nowhere.
    if (!address) return
    const handover = linkOpener.openURL(address)
    const isHandedOver = isShortLink(address) ? await this.loadBeforeOpening(handover) : await handover
    if (isHandedOver !== false) return
    const route = parseUrl(address, this.routers)
    const { url } = route.data
    // Never ignore the address of a tab: while the tabs are on top, `currentUrl` doesn't say which of them is selected.
    const isAlreadyOpen = () => !route.isTabbar && isSameAddress(url, currentUrl.get())
    if (isAlreadyOpen()) return
    if (!(await this.loadPage(route.routeName))) return
    if (route.mustLogin) {
      // During startup, wait until the stored session and the privacy consent are loaded and dialogs can be shown.
      await Promise.all([new loginClientModel().getInitPromise(), privacyConsent.init(), this.navigatorReady])
      if (!this.checkLogin(undefined, false, address)) return
    }
    // Check again: a simultaneous call may have opened the same address in the meantime.
    if (isAlreadyOpen()) return
    currentUrl.set(url)
    await this.navigatorReady
    return route
  }

  private isCurrentUrl(address: string) {
    const { routeName, data, isTabbar } = parseUrl(address, this.routers)
    return isTabbar
      ? rootNavigator.getCurrentRouteName() === routeName
      : isSameAddress(data.url, rootNavigator.getAddress())
  }

  private async loadPage(routeName: string) {
    const tab = this.routers.index.find((route) => route.path === routeName)
    const entry = tab?.controller ?? this.routers[routeName]
    if (!('load' in entry) || entry.page) {
      this.cancelPendingNavigation()
      return true
    }
    const tooLong = delay(PAGE_LOAD_TIMEOUT_MS).then(() => Promise.reject(new Error(`${routeName} does not load`)))
    const loading = Promise.race([entry.load(), tooLong]).then(
      () => true,
      (error) => {
        console.warn(error)
        return false
      },
    )
    const isLoaded = await this.loadBeforeOpening(loading)
    if (isLoaded === false) message('页面加载失败，请重试')
    return isLoaded
  }

  /**
   * Waits for data or code that a screen or popup needs before it opens, and shows the spinner if that takes long.
   * Resolves to undefined if the user has gone back or opened something else in the meantime: then don't open it.
   */
  async loadBeforeOpening<Result>(task: Promise<Result>) {
    this.cancelPendingNavigation()
    const opening = {}
    const isWaiting = () => this.pendingNavigation === opening
    this.pendingNavigation = opening
    setTimeout(() => isWaiting() && this.appNavigatorRef?.setOpening(true), SPINNER_DELAY_MS)
    const result = await task
    if (!isWaiting()) return
    this.cancelPendingNavigation()
    return result
  }

  cancelPendingNavigation() {
    if (this.pendingNavigation) this.appNavigatorRef?.setOpening(false)
    this.pendingNavigation = undefined
  }

  getCurrentUrl = currentUrl.get
  onChangeUrl = currentUrl.set

  getCurrentRoutes = rootNavigator.getRoutes
  closeAll = rootNavigator.closeAll
  isLoggingIn = rootNavigator.isLoggingIn

  reload() {
    const controller = getFocusedController()
    controller?.onResume?.()
    controller?.onShow?.()
  }

  update(controller?: { __update(): void }) {
    controller?.__update()
  }

  getStatusBarOption = getStatusBarOption

  setSpaceHidden(isHidden: boolean) {
    this.appNavigatorRef?.setSpaceHidden(isHidden)
  }

  setRouter(routers: RouterTable) {
    this.routers = routers
  }

  validateLink(address: string) {
    if (address === HOST || address === `${HOST}/`) return false
    const [scheme, host] = this.validatePrefixs
    return address.startsWith(scheme) || ['/', '?', '#'].some((next) => address.startsWith(host + next))
  }

  setNavigator = (navigator: RootNavigator | null) => {
    rootNavigator.set(navigator)
    if (navigator) this.resolveNavigatorReady()
    else this.resetNavigatorReady()
  }

  /**
   * Makes navigations wait until a navigator is mounted. Called at startup, and when the navigator unmounts: a new one
   * follows at once if the user has logged out, or in the app's next window if the phone keeps the JavaScript running.
   */
  private resetNavigatorReady() {
    currentUrl.set('')
    this.navigatorReady = new Promise((resolve) => {
      this.resolveNavigatorReady = resolve
    })
  }

  /**
   * Returns whether the user is logged in. If so, runs `action`. Otherwise opens the login page, unless `isSilent` is
   * set. After the login, the app opens `redirect`, or returns to the current screen and calls `onReturn`.
   */
  checkLogin(action?: LoggedInCallback | null, isSilent?: boolean, redirect?: string, onReturn?: () => void) {
    const client = new loginClientModel().get()
    if (client.get('clientId')) {
      action?.(client)
      return true
    }
    if (isSilent) return false
    if (privacyConsent.isBasic()) this.promptAgreePrivacy()
    else {
      // Mark the screen to return to after the login, unless a double tap has already opened the login page.
      if (!this.isLoggingIn()) this.markCurrentRoute(onReturn)
      this.navigate(withQuery('login', { redirect: redirect ?? this.getUrlAboveLogin() }))
    }
    return false
  }

  /**
   * Returns the address of the current screen if the login page is open below it, e.g. because the user has tapped a
   * notification there. Going back to the login page closes the screen, so it has to be opened again after the login.
   */
  private getUrlAboveLogin() {
    const current = this.getCurrentRoutes().at(-1)
    return this.isLoggingIn() && current && !isLoginRoute(current) ? getRouteUrl(current) : undefined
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
        mode="alertVertical"
        buttons={[{ text: '同意并开启完整功能', onPress: agree }, { text: '返回' }]}
      />,
    )
  }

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
