import {
  CommonActions,
  type NavigationAction,
  type PartialState,
  type NavigationState as State,
} from '@react-navigation/native'

/** Name of the route that contains the tabs. It can't be `index`: that is the name of the first tab. */
export const TABS_ROUTE = 'tabs'

export interface NavigationRoute {
  key: string
  name: string
  params?: { url?: string }
  /** State of the nested tab navigator, if this route contains the tabs. */
  state?: PartialState<State>
}

export interface NavigationState {
  key: string
  routes: readonly NavigationRoute[]
}

export interface RootNavigator {
  dispatch(action: NavigationAction): void
  getRootState(): NavigationState
  /** Returns the current screen, or the selected tab while the tabs are on top. */
  getCurrentRoute(): NavigationRoute | undefined
}

export const isLoginRoute = ({ name }: Pick<NavigationRoute, 'name'>) => name === 'login'
export const getRouteUrl = (route?: NavigationRoute) => route?.params?.url || route?.name || ''

let mountedNavigator: RootNavigator | null = null

/**
 * Reads and changes the stack of screens. The getters return the new state right after a `dispatch`, whereas state
 * listeners are called only after the next render.
 */
export const rootNavigator = {
  set(navigator: RootNavigator | null) {
    mountedNavigator = navigator
  },
  dispatch(action: NavigationAction) {
    mountedNavigator?.dispatch(action)
    return mountedNavigator !== null
  },
  closeAll(shouldClose: (route: NavigationRoute) => boolean) {
    const state = mountedNavigator?.getRootState()
    if (!state) return
    const routes = state.routes.filter((route) => !shouldClose(route))
    rootNavigator.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }))
  },
  getRoutes: (): readonly NavigationRoute[] => mountedNavigator?.getRootState().routes ?? [],
  /** Whether the screen with this key is in the stack or is one of the tabs. */
  isOpen: (key?: string) =>
    rootNavigator.getRoutes().some((route) => [route, ...(route.state?.routes ?? [])].some((open) => open.key === key)),
  /** Whether the login page is open, even if another screen covers it. */
  isLoggingIn: () => rootNavigator.getRoutes().some(isLoginRoute),
  getCurrentKey: () => mountedNavigator?.getCurrentRoute()?.key,
  getCurrentRouteName: () => mountedNavigator?.getCurrentRoute()?.name,
  getAddress: () => getRouteUrl(mountedNavigator?.getCurrentRoute()),
  isFocused: (key?: string) => key !== undefined && rootNavigator.getCurrentKey() === key,
}
