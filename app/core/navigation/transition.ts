import { Easing } from 'react-native'

/** Pages redraw when a push has ended, so it is short. */
const PUSH_TIME = 150

let duration = PUSH_TIME

/** Without an animation for the navigation that the task starts. */
export function instantly<T>(task: () => T) {
  duration = 0
  // The navigator starts its animation once it has drawn the new state.
  setTimeout(() => {
    duration = PUSH_TIME
  }, PUSH_TIME)
  return task()
}

export const isInstant = () => duration === 0

const spec = {
  animation: 'timing' as const,
  config: {
    get duration() {
      return duration
    },
    easing: Easing.out(Easing.cubic),
  },
}

export const transitionSpec = { open: spec, close: spec }
