import { Easing } from 'react-native'

/** Duration of a screen transition, in ms. Short, because pages re-render only after the transition. */
const TRANSITION_DURATION_MS = 150

let duration = TRANSITION_DURATION_MS

export function runWithoutTransition<T>(task: () => T) {
  duration = 0
  // Reset the duration later: the navigator reads it only after it has rendered the new state.
  setTimeout(() => {
    duration = TRANSITION_DURATION_MS
  }, TRANSITION_DURATION_MS)
  return task()
}

export const isTransitionSkipped = () => duration === 0

const timingSpec = {
  animation: 'timing' as const,
  config: {
    get duration() {
      return duration
    },
    easing: Easing.out(Easing.cubic),
  },
}

export const transitionSpec = { open: timingSpec, close: timingSpec }
