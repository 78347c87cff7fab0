import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Returns whether the component's screen is focused. Re-renders the component when that changes. */
export function useIsScreenFocused() {
  const screen = useContext(NavigationContext)
  const subscribe = useCallback(
    (tell: () => void) => {
      const ends = [screen?.addListener('focus', tell), screen?.addListener('blur', tell)]
      return () => {
        for (const end of ends) end?.()
      }
    },
    [screen],
  )
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true)
}
