type ErrorListener = (error: unknown, kind: 'error' | 'rejection') => void

/**
 * Calls the listener for each uncaught error and unhandled promise rejection. The browser also logs them to its
 * console.
 */
export function onUncaughtError(listener: ErrorListener) {
  window.addEventListener('error', ({ error }) => listener(error, 'error'))
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, 'rejection'))
}
