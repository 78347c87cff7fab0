const listeners: (() => boolean)[] = []

/** Offers a press to the newest listener first. */
export function pressBack() {
  return [...listeners].reverse().some((listener) => listener())
}

// Text fields keep their key presses to themselves, so they are heard on the way down.
window.addEventListener(
  'keydown',
  (event) => {
    if (event.key === 'Escape' && !event.isComposing) pressBack()
  },
  true,
)

/** The browser itself goes to the page before the app. */
export const HAS_LEFT = false

/** The browser's back button and Escape take the place of the phone's. */
export const backButton = {
  add(listener: () => boolean) {
    listeners.push(listener)
    return () => {
      const index = listeners.indexOf(listener)
      if (index >= 0) listeners.splice(index, 1)
    }
  },
}
