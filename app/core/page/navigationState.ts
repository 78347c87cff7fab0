import type { NavigationState } from './rootNavigator'

type Listener = (previous: NavigationState | undefined, next: NavigationState) => void

export class NavigationStateListener {
  private listeners: Listener[] = []
  private state?: NavigationState

  add(listener: Listener) {
    this.listeners.push(listener)
  }

  remove(listener: Listener) {
    const place = this.listeners.indexOf(listener)
    if (place >= 0) this.listeners.splice(place, 1)
  }

  dispatch(previous: NavigationState | undefined, next: NavigationState) {
    this.state = next
    for (const listener of [...this.listeners]) listener(previous, next)
  }

  getCurrentState = () => this.state
}

export const navigationStateListenerCenter = new NavigationStateListener()
export const getCurrentState = navigationStateListenerCenter.getCurrentState
