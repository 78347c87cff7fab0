import NetInfo from '@react-native-community/netinfo'

export const network = {
  /**
   * Reports the type of the connection at every change, and at the start as soon as it is known: "none" without one,
   * "unknown" where nobody can tell.
   */
  subscribe(listener: (type: string) => void): () => void {
    let last = ''
    return NetInfo.addEventListener(({ type, isConnected }) => {
      const isUnknown = type === 'unknown'
      const next = isConnected === false && !isUnknown ? 'none' : type
      // The phone needs a moment at the start.
      if (isUnknown && !last) return
      // The library reports changes of the signal's strength, too.
      if (next !== last) listener(next)
      last = next
    })
  },
}
