import type { NavigationState } from './rootNavigator'

export type NavigationStateCallback = (previous: NavigationState | undefined, next: NavigationState) => void

/** Notifies its listeners when the navigator's state changes, e.g. when a screen opens or closes. */
export class NavigationStateListener {
  private listeners: NavigationStateCallback[] = []
  private state?: NavigationState

  add(listener: NavigationStateCallback) {
    this.listeners.push(listener)
  }

  remove(listener: NavigationStateCallback) {
    const index = this.listeners.indexOf(listener)
    if (index >= 0) this.listeners.splice(index, 1)
  }

  dispatch(previous: NavigationState | undefined, next: NavigationState) {
    this.state = next
    for (const listener of [...this.listeners]) listener(previous, next)
  }

  getCurrentState = () => this.state
}

export const navigationStateListenerCenter = new NavigationStateListener()
export const getCurrentState = navigationStateListenerCenter.getCurrentState
