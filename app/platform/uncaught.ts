type ErrorListener = (error: unknown, kind: 'error' | 'rejection') => void

declare const ErrorUtils: { setGlobalHandler(handler: (error: unknown) => void): void }
declare const HermesInternal:
  | {
      enablePromiseRejectionTracker?(options: {
        allRejections: boolean
        onUnhandled(id: number, error: unknown): void
      }): void
    }
  | undefined

/** Also prevents uncaught errors from closing the app. */
export function onUncaughtError(listener: ErrorListener) {
  ErrorUtils.setGlobalHandler((error) => listener(error, 'error'))
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => listener(error, 'rejection'),
  })
}
