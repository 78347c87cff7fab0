import type { NavigationAction } from '@react-navigation/native'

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
