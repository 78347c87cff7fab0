/**
 * Turns the navigator's events into will-focus, did-focus and did-blur. The navigator tells a screen of its focus
 * before it reports its new state, and begins to slide some frames after that. A did-focus that never came would
 * leave the re-render queue paused for good.
 */
export interface FocusListener {
  willFocus(): void
  didFocus(): void
  didBlur?(): void
}

interface Screen {
  addListener(type: 'focus' | 'blur', listener: () => void): () => void
}

/** Longer than any transition: by then its end is taken for granted. */
const TRANSITION_LIMIT = 1000

let waitingForReport: (() => void)[] = []
let waitingForEnd: (() => void)[] = []
/** Runs while screens slide. */
let limit: ReturnType<typeof setTimeout> | undefined

function arrive() {
  clearTimeout(limit)
  limit = undefined
  const ready = waitingForEnd
  waitingForEnd = []
  for (const tell of ready) tell()
}

export const focusEvents = {
  subscribe(screen: Screen, listener: FocusListener) {
    let isOpen = true
    const whenOpen = (tell?: () => void) => () => {
      if (isOpen) tell?.()
    }
    const endFocus = screen.addListener('focus', () => {
      waitingForReport.push(
        whenOpen(() => {
          listener.willFocus()
          if (limit) waitingForEnd.push(whenOpen(listener.didFocus))
          else listener.didFocus()
        }),
      )
    })
    const endBlur = screen.addListener('blur', () => {
      waitingForReport.push(whenOpen(listener.didBlur))
    })
    return () => {
      isOpen = false
      endFocus()
      endBlur()
    }
  },

  /** Call it before a navigation: resolves when the screens have come to rest after it. */
  arrived: () =>
    new Promise<void>((resolve) => {
      waitingForReport.push(() => {
        if (limit) waitingForEnd.push(resolve)
        else resolve()
      })
    }),

  /** The navigator has reported its new state, and may be about to slide to another screen. */
  reported(isSliding = false) {
    if (isSliding) {
      clearTimeout(limit)
      limit = setTimeout(arrive, TRANSITION_LIMIT)
    }
    const events = waitingForReport
    waitingForReport = []
    for (const tell of events) tell()
  },

  /** The screen that slid in or out has arrived. */
  transitionEnd: arrive,
}
