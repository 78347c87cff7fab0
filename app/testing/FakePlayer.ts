import { act } from '@testing-library/react-native'

/** A fake video player for tests, which set its state and fire its events with `emit`. */
export class FakePlayer {
  status = 'loading'
  duration = 20
  currentTime = 0
  play = jest.fn()
  pause = jest.fn()
  private listeners = new Map<string, (payload: object) => void>()

  addListener(event: string, listener: (payload: object) => void) {
    this.listeners.set(event, listener)
    return { remove() {} }
  }
  emit(event: string, payload: object = {}) {
    Object.assign(this, payload)
    return act(async () => this.listeners.get(event)?.(payload))
  }
}
