/** Browsers only know whether there is a connection, not its type: the type is "other" or "none". */
export const connectionMonitor = {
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
