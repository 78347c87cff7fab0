import { toAddressBarPath } from '@/core/router/publicAddress'
import { dispatchBackPress } from './backButton.web'

interface PageNavigator {
  /** Resolves to false if the address opens no screen. */
  go(address: string): Promise<boolean>
  back(count: number): unknown
}

/**
 * Maximum time between two quick presses of the browser's back button, in ms. If the browser goes back by several
 * history entries later than that, the user has chosen an older page from the history menu.
 */
const QUICK_PRESS_MS = 1000

let page: PageNavigator
let screenCount = 0
let currentUrl = ''
/** Number of history entries from before a reload. They stay below the entries of the current screens. */
let olderEntryCount = 0
/**
 * True while the browser is going back on the app's request. Until the `popstate` event, `history.state` still belongs
 * to the entry that the browser is leaving.
 */
let isGoingBack = false
/** Time of the last back press that the app handled, as `performance.now()` returns it. */
let lastBackPressTime = Number.NEGATIVE_INFINITY

const getEntryDepth = () => (window.history.state?.depth as number | undefined) ?? 0
const replaceEntry = () => window.history.replaceState({ depth: screenCount + olderEntryCount }, '', currentUrl)

/** Goes back by `count` of the app's own history entries, skipping those that web pages in an iframe have added. */
function goBackInHistory(count: number) {
  const { navigation, history } = window
  const index = navigation?.currentEntry?.index ?? 0
  const target = navigation?.entries()[index - count]
  if (target) navigation.traverseTo(target.key)
  // Older browsers lack the Navigation API, and count the entries of iframes, too.
  else history.go(-count)
}

/** Adds history entries for new screens, or goes back past the entries of closed ones. */
function syncHistory() {
  if (isGoingBack) return
  const ahead = getEntryDepth() - screenCount - olderEntryCount
  if (ahead > 0) {
    isGoingBack = true
    goBackInHistory(ahead)
  } else {
    for (let next = getEntryDepth() + 1; next <= screenCount + olderEntryCount; next++)
      window.history.pushState({ depth: next }, '', currentUrl)
    replaceEntry()
  }
}

window.addEventListener('popstate', async () => {
  if (isGoingBack) {
    isGoingBack = false
    syncHistory()
    return
  }
  let steps = screenCount + olderEntryCount - getEntryDepth()
  // On a quick second press of the back button, the history may still contain the screen that the first press closed.
  // The browser then reports two steps, but the user wants to go back by one.
  if (steps > 1 && performance.now() - lastBackPressTime < QUICK_PRESS_MS) steps--
  if (steps === 0) replaceEntry()
  else if (steps < 0) {
    const { pathname, search } = window.location
    if (!(await page.go(pathname + search))) syncHistory()
  } else if (steps === 1 || steps >= screenCount) {
    // If the press has closed only an overlay, or nothing, the same screens are still open. `syncHistory` then restores
    // the history entry that the browser has left.
    if (dispatchBackPress()) {
      lastBackPressTime = performance.now()
      setTimeout(syncHistory)
    }
    // No listener returns true if the press has exited the app: go back to the page that the browser showed before the
    // app.
    else window.history.go(-getEntryDepth() - 1)
  } else page.back(steps)
})

/**
 * Keeps the browser's history in sync with the stack of screens: one history entry for each screen, and one below the
 * first screen, so that a press of the browser's back button on the first screen reaches the app, too.
 */
export const browserHistory = {
  connect(pages: PageNavigator) {
    page = pages
  },
  update(url: string, nextDepth: number) {
    if (!screenCount) {
      olderEntryCount = Math.max(0, getEntryDepth() - nextDepth)
      if (!window.history.state) window.history.replaceState({ depth: 0 }, '')
    }
    // The first call is always for the home page, even if the browser was opened with the URL of another page. Keep
    // that URL until its screen opens, so that a reload in the meantime opens the same page.
    currentUrl = screenCount ? toAddressBarPath(url) : window.location.href
    screenCount = nextDepth
    syncHistory()
  },
}
