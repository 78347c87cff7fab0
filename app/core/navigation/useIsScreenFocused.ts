import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

export function useIsScreenFocused() {
  const screen = useContext(NavigationContext)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const unsubscribes = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
      return () => {
        for (const unsubscribe of unsubscribes) unsubscribe?.()
      }
    },
    [screen],
  )
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true)
}
