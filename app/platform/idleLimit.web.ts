/** What waits for an idle moment waits no longer: a busy browser may never have one. */
const LONGEST_WAIT = 300

/**
 * Lists draw their further rows when the browser is idle. This has to be there before React Native, which takes the
 * function as it finds it.
 */
const idle = window.requestIdleCallback?.bind(window)
if (idle) window.requestIdleCallback = (task, options) => idle(task, { timeout: LONGEST_WAIT, ...options })
