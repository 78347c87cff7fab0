import NetInfo from '@react-native-community/netinfo'

export const network = {
  /** Reports the type of the connection now and at every change: "none" without one, "unknown" where nobody can tell. */
  subscribe(listener: (type: string) => void): () => void {
    let last = ''
    return NetInfo.addEventListener(({ type, isConnected }) => {
      const next = isConnected === false ? 'none' : type
      // The library reports changes of the signal's strength, too.
      if (next !== last) listener(next)
      last = next
    })
  },
}
