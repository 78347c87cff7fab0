/**
 * Called when a screen gains or loses focus: `willFocus` at the start of the transition, and `didFocus` at its end.
 * Re-renders are paused between the two.
 */
export interface FocusListener {
  willFocus(): void
  didFocus(): void
  didBlur?(): void
}

interface FocusableScreen {
  addListener(type: 'focus' | 'blur', listener: () => void): () => void
}

/** A transition counts as ended after this time, in ms, even if the navigator hasn't reported its end. */
const TRANSITION_TIMEOUT_MS = 1000

let stateChangeCallbacks: (() => void)[] = []
let transitionEndCallbacks: (() => void)[] = []
/** Set while a transition is running. */
let transitionTimer: ReturnType<typeof setTimeout> | undefined

function endTransition() {
  clearTimeout(transitionTimer)
  transitionTimer = undefined
  const ready = transitionEndCallbacks
  transitionEndCallbacks = []
  for (const callback of ready) callback()
}

/**
 * Turns the navigator's `focus` and `blur` events into calls of a `FocusListener`. These events arrive before the
 * navigator reports its new state. The calls are delayed until then, because only the new state shows whether there is
 * a transition.
 */
export const focusEvents = {
  /** Returns the unsubscribe function. */
  subscribe(screen: FocusableScreen, listener: FocusListener) {
    let isOpen = true
    const whenOpen = (callback?: () => void) => () => {
      if (isOpen) callback?.()
    }
    const endFocus = screen.addListener('focus', () => {
      stateChangeCallbacks.push(
        whenOpen(() => {
          listener.willFocus()
          if (transitionTimer) transitionEndCallbacks.push(whenOpen(listener.didFocus))
          else listener.didFocus()
        }),
      )
    })
    const endBlur = screen.addListener('blur', () => {
      stateChangeCallbacks.push(whenOpen(listener.didBlur))
    })
    return () => {
      isOpen = false
      endFocus()
      endBlur()
    }
  },

  /** Call this before a navigation. Resolves when the transition of that navigation has ended. */
  waitForNextTransition: () =>
    new Promise<void>((resolve) => {
      stateChangeCallbacks.push(() => {
        if (transitionTimer) transitionEndCallbacks.push(resolve)
        else resolve()
      })
    }),

  /** Called when the navigator has reported its new state. `isSliding` tells whether a transition follows. */
  handleStateChange(isSliding = false) {
    if (isSliding) {
      clearTimeout(transitionTimer)
      transitionTimer = setTimeout(endTransition, TRANSITION_TIMEOUT_MS)
    }
    const events = stateChangeCallbacks
    stateChangeCallbacks = []
    for (const callback of events) callback()
  },

  handleTransitionEnd: endTransition,
}
