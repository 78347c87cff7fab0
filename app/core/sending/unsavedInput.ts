import { rootNavigator } from '@/core/navigation/rootNavigator'
import { userState } from '@/core/session/userState'

type HasUnsavedInput = (screen: string) => boolean

const checks = new Set<HasUnsavedInput>()

/** Tells which screens have unsaved input, such as a draft or a changed form. `screen` is always a navigation key. */
export const unsavedInput = {
  /** Registers a function that returns whether a screen has unsaved input. Returns the function that removes it. */
  add(check: HasUnsavedInput) {
    checks.add(check)
    return () => void checks.delete(check)
  },
  /** Whether the screen has unsaved input. */
  isOnScreen: (screen: string) => [...checks].some((check) => check(screen)),
  /**
   * Whether the screen should stay as it is though its user's session has expired: it's focused, has unsaved input, and
   * nobody else has logged in. Users who close the login page can then continue writing.
   */
  shouldKeepScreen: (screen?: string | null) =>
    !!screen && !userState.get().owner && rootNavigator.isFocused(screen) && unsavedInput.isOnScreen(screen),
}
