const listeners: (() => boolean)[] = []

/** Returns true if a listener has handled the press. */
export function dispatchBackPress() {
  return [...listeners].reverse().some((listener) => listener())
}

// Listen in the capture phase, because text fields stop the propagation of their key events.
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key === 'Escape' && !event.isComposing) dispatchBackPress()
  },
  true,
)

/**
 * The value that a back button listener has to return after it has exited the app. False makes the browser leave the
 * app, too, and return to the page that it showed before.
 */
export const BACK_RESULT_AFTER_EXIT = false

/** In a browser, its back button and the Escape key act as the phone's back button. */
export const backButton = {
  add(listener: () => boolean) {
    listeners.push(listener)
    return () => {
      const index = listeners.indexOf(listener)
      if (index >= 0) listeners.splice(index, 1)
    }
  },
}
