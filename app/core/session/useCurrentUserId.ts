import { useSyncExternalStore } from 'react'
import { loginState } from './loginState'

function subscribe(onChange: () => void) {
  loginState.on(onChange)
  return () => loginState.off(onChange)
}

/** Returns the id of the logged-in user, or 0 for a guest. The component re-renders when somebody logs in or out. */
export const useCurrentUserId = () => useSyncExternalStore(subscribe, loginState.getClientId)
