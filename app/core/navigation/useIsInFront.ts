import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen around is the one that the user sees. */
export function useIsInFront() {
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
