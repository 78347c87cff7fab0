import {
  CommonActions,
  type NavigationAction,
  type PartialState,
  type NavigationState as State,
} from '@react-navigation/native'

/** The route that holds the tabs. The first of them has the name `index`, which no route above it may have as well. */
export const TABS = 'tabs'

export interface NavigationRoute {
  key: string
  name: string
  params?: { url?: string }
  /** Of the tabs. */
  state?: PartialState<State>
}

export interface NavigationState {
  key: string
  routes: readonly NavigationRoute[]
}

export interface RootNavigator {
  dispatch(action: NavigationAction): void
  getRootState(): NavigationState
  /** The screen in front: the selected tab while the tabs are on top. */
  getCurrentRoute(): NavigationRoute | undefined
}

export const isLogin = ({ name }: Pick<NavigationRoute, 'name'>) => name === 'login'
export const addressOf = (route?: NavigationRoute) => route?.params?.url || route?.name || ''

let mounted: RootNavigator | null = null

/** Reaches the mounted navigator. What it tells holds at once, while its reports come when the change is drawn. */
export const rootNavigator = {
  set(navigator: RootNavigator | null) {
    mounted = navigator
  },
  dispatch(action: NavigationAction) {
    mounted?.dispatch(action)
    return mounted !== null
  },
  /** Closes the screens that don't fit, all at once. */
  keep(fits: (route: NavigationRoute) => boolean) {
    const state = mounted?.getRootState()
    if (!state) return
    const routes = state.routes.filter(fits)
    this.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }))
  },
  getRoutes: (): readonly NavigationRoute[] => mounted?.getRootState().routes ?? [],
  /** Whether the screen is on the stack, or one of the tabs. */
  isOpen: (key?: string) =>
    rootNavigator.getRoutes().some((route) => [route, ...(route.state?.routes ?? [])].some((open) => open.key === key)),
  /** The login page is there, maybe below another one. */
  isLoggingIn: () => rootNavigator.getRoutes().some(isLogin),
  /** The key of the screen in front, or of the selected tab. */
  getFront: () => mounted?.getCurrentRoute()?.key,
  /** The route's name of the same. */
  getFrontName: () => mounted?.getCurrentRoute()?.name,
  /** The address of the screen in front, or of the selected tab, also when it has changed since that was opened. */
  getAddress: () => addressOf(mounted?.getCurrentRoute()),
  isInFront: (key?: string) => key !== undefined && rootNavigator.getFront() === key,
}
