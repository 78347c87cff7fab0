type ErrorListener = (error: unknown, kind: 'error' | 'rejection') => void

export function onUncaughtError(listener: ErrorListener) {
  window.addEventListener('error', ({ error }) => listener(error, 'error'))
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, 'rejection'))
}
