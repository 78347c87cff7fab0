/** A browser only knows whether there is a connection. */
export const network = {
  subscribe(listener: (type: string) => void) {
    const report = () => listener(navigator.onLine ? 'other' : 'none')
    window.addEventListener('online', report)
    window.addEventListener('offline', report)
    report()
    return () => {
      window.removeEventListener('online', report)
      window.removeEventListener('offline', report)
    }
  },
}
