type Listener = (error: unknown, kind: 'error' | 'rejection') => void

/** The browser writes both to its console by itself. */
export function onUncaught(listener: Listener) {
  window.addEventListener('error', ({ error }) => listener(error, 'error'))
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, 'rejection'))
}
