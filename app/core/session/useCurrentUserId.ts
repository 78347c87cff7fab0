import { useSyncExternalStore } from 'react'
import { loginState } from './loginState'

function subscribe(onChange: () => void) {
  loginState.on(onChange)
  return () => loginState.off(onChange)
}

/** Returns 0 for a guest. */
export const useCurrentUserId = () => useSyncExternalStore(subscribe, loginState.getClientId)
