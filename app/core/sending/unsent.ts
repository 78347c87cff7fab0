import { rootNavigator } from '@/core/navigation/rootNavigator'
import { userState } from '@/core/session/userState'

type Check = (screen: string) => boolean

const checks = new Set<Check>()

/** The screens, by their keys, where somebody is writing what would be lost with them. */
export const unsent = {
  /** Gives what ends the check. */
  add(check: Check) {
    checks.add(check)
    return () => void checks.delete(check)
  },
  isOn: (screen: string) => [...checks].some((check) => check(screen)),
  /**
   * Who steps back to it from a login page that came unasked finds it as it was, also without a login. It is not for
   * another member, whose login may have succeeded only after that step.
   */
  isInFront: (screen?: string | null) =>
    !!screen && !userState.get().owner && rootNavigator.isInFront(screen) && unsent.isOn(screen),
}
