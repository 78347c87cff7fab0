import { rootNavigator } from '@/core/navigation/rootNavigator'
import { userState } from '@/core/session/userState'

type UnsavedInputCheck = (screen: string) => boolean

const checks = new Set<UnsavedInputCheck>()

/** Knows which screens have unsaved input, such as a draft or a changed form. `screen` is a screen's navigation key. */
export const unsavedInput = {
  add(check: UnsavedInputCheck) {
    checks.add(check)
    return () => void checks.delete(check)
  },
  existsOnScreen: (screen: string) => [...checks].some((check) => check(screen)),
  /**
   * Returns whether a screen stays open with its input after the user's session has expired. That's the case if the
   * screen is focused and has unsaved input: the user can continue writing after closing the login page. Always false
   * once a user has logged in.
   */
  shouldKeepScreen: (screen?: string | null) =>
    !!screen && !userState.get().owner && rootNavigator.isFocused(screen) && unsavedInput.existsOnScreen(screen),
}
