import NetInfo from '@react-native-community/netinfo'

export const connectionMonitor = {
  /**
   * Calls the listener with the connection type, e.g. "wifi", as soon as it is known, and after each change. The type
   * is "none" without a connection, and "unknown" if the phone can't tell. Returns the unsubscribe function.
   */
  subscribe(listener: (type: string) => void): () => void {
    let last = ''
    return NetInfo.addEventListener(({ type, isConnected }) => {
      const isUnknown = type === 'unknown'
      const next = isConnected === false && !isUnknown ? 'none' : type
      // Right after the start the phone doesn't know the type yet, and will report it in a moment.
      if (isUnknown && !last) return
      // Skip events without a new type: the library also reports changes of the signal strength.
      if (next !== last) listener(next)
      last = next
    })
  },
}
