/** Maximum time in milliseconds that a callback waits for the browser to be idle: a busy browser may never be. */
const MAX_IDLE_WAIT_MS = 300

/**
 * Adds a default timeout to `requestIdleCallback`, which lists use to render more rows. Import this file before React
 * Native, which keeps a reference to the function that it finds when it loads.
 */
const nativeRequestIdleCallback = window.requestIdleCallback?.bind(window)
if (nativeRequestIdleCallback)
  window.requestIdleCallback = (task, options) =>
    nativeRequestIdleCallback(task, { timeout: MAX_IDLE_WAIT_MS, ...options })
