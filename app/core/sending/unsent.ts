import { useEffect } from 'react'
import { rootNavigator } from '@/core/navigation/rootNavigator'
import { useScreen } from '@/core/navigation/useScreen'

type Check = (screen: string) => boolean

const checks = new Set<Check>()

/**
 * The screens, by their keys, where somebody is writing what would be lost with them. Who steps back to one from a login
 * page that came unasked finds it as it was.
 */
export const unsent = {
  /** Gives what ends the check. */
  add(check: Check) {
    checks.add(check)
    return () => void checks.delete(check)
  },
  isOn: (screen?: string) => screen !== undefined && [...checks].some((check) => check(screen)),
  isInFront: () => unsent.isOn(rootNavigator.getFront()),
}

/** For a form that keeps by itself what is written, on a screen or above it. */
export function useUnsent(isUnsent: boolean) {
  const own = useScreen()
  useEffect(() => (isUnsent ? unsent.add((screen) => screen === own) : undefined), [isUnsent, own])
}
