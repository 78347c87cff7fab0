import { CommonActions, StackActions } from '@react-navigation/native'
import { Keyboard } from 'react-native'
import { privacyConsent } from '@/core/device/privacyConsent'
import { AlertView } from '@/core/dialog/AlertView'
import { getFocusedController } from '@/core/framework/focusedController'
import { getStatusBarOption } from '@/core/framework/statusBar'
import { currentUrl } from '@/core/navigation/currentUrl'
import { returnMarks } from '@/core/navigation/returnMarks'
import { type NavigationRoute, type RootNavigator, rootNavigator, TABS } from '@/core/navigation/rootNavigator'
import { instantly } from '@/core/navigation/transition'
import type { OverlayElement } from '@/core/overlay/Dialog'
import { overlays } from '@/core/overlay/overlays'
import type { Address } from '@/core/router/address'
import { HOST } from '@/core/router/hosts'
import { isSameAddress } from '@/core/router/shownAddress'
import { withQuery } from '@/core/router/url'
import { loginClientModel, type SessionClient } from '@/core/session/loginClientModel'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { isShortLink, linkOpener } from './linkOpener'
import { type ParsedRoute, parseUrl, WEB_PAGE } from './parseUrl'
import type { RouterTable } from './routerTable'

/** A page that takes longer than this shows that it is on its way. */
const SPINNER_DELAY = 300
/** Then it is given up. */
const LONGEST_LOAD = 15_000
/** Two taps on a back button within this time are one double tap. */
const DOUBLE_TAP = 300

/** What the page service asks of the mounted root component. */
interface NavigatorView {
  setHudVisible(isVisible: boolean): void
  setOpening(isOpening: boolean): void
  setSpaceHidden(isHidden: boolean): void
}

type LoggedIn = (client: SessionClient) => void

/** The one way to open, close and cover screens. */
export class Page {
  routers!: RouterTable
  appNavigatorRef: NavigatorView | null = null
  /** The beginnings of accepted deep links. */
  validatePrefixs = ['pqo://', HOST]

  /** Stands for the one navigation that waits for its page. */
  private opening?: object
  private hasJustLeft = false
  /** Settles when there is a navigator. */
  private ready!: Promise<void>
  private setReady!: () => void

  constructor() {
    this.waitForNavigator()
  }

  // Navigation

  /** Opens an address: a tab is selected, anything else is a new screen. */
  async go<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    if (!route) return false
    return rootNavigator.dispatch(route.isTabbar ? this.toRoute(route) : StackActions.push(route.routeName, route.data))
  }

  /**
   * Opens what a notification or another app leads to. If that is in front already, there is news on it: it loads anew,
   * as for who comes back to it.
   */
  async openFromOutside(address: string) {
    if (!this.isInFront(address)) return this.go(address)
    this.stopOpening()
    this.reload()
    return true
  }

  /** Returns to the route's screen when it is open, else opens it. */
  async navigate<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    return route ? rootNavigator.dispatch(this.toRoute(route)) : undefined
  }

  async replaceCurrent<A extends string>(address: Address<A>) {
    const route = await this.beforeGo(address)
    if (!route) return
    if (route.isTabbar) return rootNavigator.dispatch(this.toRoute(route))
    // The tabs stay below: without them there is no way home.
    const isOnTabs = this.getCurrentRoutes().at(-1)?.name === TABS
    return rootNavigator.dispatch((isOnTabs ? StackActions.push : StackActions.replace)(route.routeName, route.data))
  }

  /** Tells what the screen in front shows by now. A reload opens that, and so does who shares the address. */
  changeAddress<A extends string>(address: Address<A>) {
    rootNavigator.dispatch(CommonActions.setParams({ url: address }))
  }

  /** Ends a flow of several screens: back to where it began, with this address in that screen's place. */
  async replaceMark<A extends string>(address: Address<A>) {
    await this.backToMark()
    return this.replaceCurrent(address)
  }

  /** So many screens back. Without a number it is a tap on a back button, and a double tap leaves one screen. */
  async back(count?: number | string) {
    this.stopOpening()
    if (typeof count === 'number' && !Number.isNaN(count)) return this.pop(count)
    if (this.hasJustLeft) return false
    this.hasJustLeft = true
    setTimeout(() => {
      this.hasJustLeft = false
    }, DOUBLE_TAP)
    return this.pop(1)
  }

  async backToTop(address?: string) {
    if (address) return this.navigate(address)
    return instantly(() => rootNavigator.dispatch(StackActions.popToTop()))
  }

  /**
   * Remembers the top screen, to return to it when a flow is done. It is forgotten when the user comes back without.
   * In `onCreate` it is the page that is being created, which is remembered until it closes.
   */
  markCurrentRoute(onReturn?: () => void) {
    returnMarks.add(onReturn)
  }

  async backToMark(callback?: (isFound: boolean) => void) {
    const { index, onReturn } = returnMarks.take()
    const isFound = index >= 0
    const above = isFound ? this.getCurrentRoutes().length - index - 1 : 1
    if (above > 0) this.pop(above)
    callback?.(isFound)
    onReturn?.()
    return isFound
  }

  /** Whether the address leads to a screen of the app, and not to a page of the web. */
  isScreen(address = '') {
    return parseUrl(address, this.routers).routeName !== WEB_PAGE
  }

  /** Whether only members may open the screen. */
  isForMembers({ name }: { name: string }) {
    const entry = this.routers[name]
    return entry && 'load' in entry && entry.isForMembers === true
  }

  /** Closes the screens that fit, also those below another one. */
  closeAll(fits: (route: NavigationRoute) => boolean) {
    rootNavigator.keep((route) => !fits(route))
  }

  private pop = (count: number) => rootNavigator.dispatch(StackActions.pop(count))

  private toRoute({ routeName, data, isTabbar }: ParsedRoute) {
    // Without `pop` the navigator would open a second screen of the route above the first.
    const options = { pop: true }
    return isTabbar
      ? CommonActions.navigate(TABS, { screen: routeName, params: data }, options)
      : CommonActions.navigate(routeName, data, options)
  }

  /** Everything that is settled before a screen opens; gives nothing when none shall. */
  private async beforeGo(address: string): Promise<ParsedRoute | undefined> {
    Keyboard.dismiss()
    const handover = linkOpener.openURL(address)
    const isHandedOver = isShortLink(address) ? await this.waitFor(handover) : await handover
    if (isHandedOver !== false) return
    const route = parseUrl(address, this.routers)
    const { url } = route.data
    // While the tabs are on top, the current address tells nothing of the selected one.
    const isThere = () => !route.isTabbar && isSameAddress(url, currentUrl.get())
    if (isThere()) return
    if (!(await this.loadPage(route.routeName))) return
    if (route.mustLogin) {
      // While the app starts nobody is known yet, and no question can be shown.
      await Promise.all([new loginClientModel().getInitPromise(), privacyConsent.init(), this.ready])
      if (!this.checkLogin(undefined, false, address)) return
    }
    // The same address asked for twice in one turn waits as long as the first: it opens one screen.
    if (isThere()) return
    currentUrl.set(url)
    await this.ready
    return route
  }

  private isInFront(address: string) {
    const { routeName, data, isTabbar } = parseUrl(address, this.routers)
    return isTabbar ? rootNavigator.getFrontName() === routeName : isSameAddress(data.url, rootNavigator.getAddress())
  }

  private async loadPage(routeName: string) {
    const tab = this.routers.index.find((route) => route.path === routeName)
    const entry = tab?.controller ?? this.routers[routeName]
    if (!('load' in entry) || entry.page) {
      this.stopOpening()
      return true
    }
    const tooLong = delay(LONGEST_LOAD).then(() => Promise.reject(new Error(`${routeName} does not load`)))
    const loading = Promise.race([entry.load(), tooLong]).then(
      () => true,
      (error) => {
        console.warn(error)
        return false
      },
    )
    const isLoaded = await this.waitFor(loading)
    if (isLoaded === false) message('页面加载失败，请重试')
    return isLoaded
  }

  /**
   * Waits for what a screen or a popup needs before it opens, and shows that after a moment. Whoever opens something
   * else meanwhile, or goes back, goes there alone: then it gives nothing.
   */
  async waitFor<Result>(task: Promise<Result>) {
    this.stopOpening()
    const opening = {}
    const isWaiting = () => this.opening === opening
    this.opening = opening
    setTimeout(() => isWaiting() && this.appNavigatorRef?.setOpening(true), SPINNER_DELAY)
    const result = await task
    if (!isWaiting()) return
    this.stopOpening()
    return result
  }

  /** The page that is on its way will not open. */
  stopOpening() {
    if (this.opening) this.appNavigatorRef?.setOpening(false)
    this.opening = undefined
  }

  // The current screen

  getCurrentUrl = currentUrl.get
  onChangeUrl = currentUrl.set

  getCurrentRoutes = rootNavigator.getRoutes
  isLoggingIn = rootNavigator.isLoggingIn

  /** Lets the current screen fetch again. */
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
    rootNavigator.set(navigator)
    if (navigator) this.setReady()
    else this.waitForNavigator()
  }

  /** Who leaves the app closes its window, but not always the script: the next window begins with the tabs. */
  private waitForNavigator() {
    currentUrl.set('')
    this.ready = new Promise((resolve) => {
      this.setReady = resolve
    })
  }

  // Login and privacy

  /**
   * Runs the action for a logged-in user and answers true. A guest is led to the login page, which opens `redirect`
   * or returns to this screen and runs `onReturn`; with `isSilent` nothing happens.
   */
  checkLogin(action?: LoggedIn | null, isSilent?: boolean, redirect?: string, onReturn?: () => void) {
    const client = new loginClientModel().get()
    if (Number(client.get('clientId')) || 0) {
      action?.(client)
      return true
    }
    if (isSilent) return false
    if (privacyConsent.isBasic()) this.promptAgreePrivacy()
    else {
      // The second tap of a double tap comes when the login page may be there already.
      if (!this.isLoggingIn()) this.markCurrentRoute(onReturn)
      this.navigate(withQuery('login', { redirect }))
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
        mode="alertVertical"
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
