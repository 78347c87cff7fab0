import type { NavigationAction } from '@react-navigation/native'

/** The route that holds the tabs. The first of them has the name `index`, which no route above it may have as well. */
export const TABS = 'tabs'

export interface NavigationRoute {
  key: string
  name: string
  params?: { url?: string }
}

export interface NavigationState {
  key: string
  routes: readonly NavigationRoute[]
}

export interface RootNavigator {
  dispatch(action: NavigationAction): void
  getRootState(): NavigationState
}
