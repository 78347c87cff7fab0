type Listener = (error: unknown, kind: 'error' | 'rejection') => void

declare const ErrorUtils: { setGlobalHandler(handler: (error: unknown) => void): void }
declare const HermesInternal:
  | {
      enablePromiseRejectionTracker?(options: {
        allRejections: boolean
        onUnhandled(id: number, error: unknown): void
      }): void
    }
  | undefined

/** Hears of every error and rejection that nobody handled. The app goes on after it. */
export function onUncaught(listener: Listener) {
  ErrorUtils.setGlobalHandler((error) => listener(error, 'error'))
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => listener(error, 'rejection'),
  })
}
