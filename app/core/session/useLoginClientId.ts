import { useSyncExternalStore } from 'react'
import { loginState } from './loginState'

function subscribe(tell: () => void) {
  loginState.on(tell)
  return () => loginState.off(tell)
}

/** The user's id, 0 for a guest. The component is drawn again when somebody logs in or out. */
export const useLoginClientId = () => useSyncExternalStore(subscribe, loginState.getClientId)
