import { shownAddress } from '@/core/router/shownAddress'
import { pressBack } from './backButton.web'

interface Pages {
  /** Resolves to false when no screen opens. */
  go(address: string): Promise<boolean>
  back(count: number): unknown
}

/** Nobody chooses an entry further down within this time after a step back. */
const QUICK_STEP = 1000

/**
 * Keeps the browser's history in step with the stack of screens: one entry a screen, and one below the
 * first screen, so that the browser's back button reaches the app there too.
 */
let page: Pages
let depth = 0
let shown = ''
/** What the history held before a reload: those entries stay below ours. */
let ground = 0
/** The browser leaves entries a moment after it was asked to; until then it tells of the old one. */
let isLeaving = false
/** When the last step back was answered. */
let answeredAt = Number.NEGATIVE_INFINITY

const entryDepth = () => (window.history.state?.depth as number | undefined) ?? 0
const replace = () => window.history.replaceState({ depth: depth + ground }, '', shown)

/** Goes back by entries of our own. Between them lie those of the web pages that were browsed in a frame. */
function leave(count: number) {
  const { navigation, history } = window
  const index = navigation?.currentEntry?.index ?? 0
  const target = navigation?.entries()[index - count]
  if (target) navigation.traverseTo(target.key)
  // Older browsers can't tell them apart.
  else history.go(-count)
}

/** Adds the entries that are missing, or leaves those of screens that have closed. */
function align() {
  if (isLeaving) return
  const ahead = entryDepth() - depth - ground
  if (ahead > 0) {
    isLeaving = true
    leave(ahead)
  } else {
    for (let next = entryDepth() + 1; next <= depth + ground; next++)
      window.history.pushState({ depth: next }, '', shown)
    replace()
  }
}

window.addEventListener('popstate', async () => {
  if (isLeaving) {
    isLeaving = false
    align()
    return
  }
  let steps = depth + ground - entryDepth()
  // A quick second press may begin before the history has followed the first one, and is still one step.
  if (steps > 1 && performance.now() - answeredAt < QUICK_STEP) steps--
  if (steps === 0) replace()
  else if (steps < 0) {
    if (!(await page.go(window.location.href))) align()
  } else if (steps === 1 || steps >= depth) {
    // A press that closed an overlay, or nothing at all, leaves the screens as they were.
    if (pressBack()) {
      answeredAt = performance.now()
      setTimeout(align)
    }
    // The second press on the first screen leaves the app for the page before it.
    else window.history.go(-entryDepth() - 1)
  } else page.back(steps)
})

export const address = {
  connect(pages: Pages) {
    page = pages
  },
  report(url: string, nextDepth: number) {
    if (!depth) {
      ground = Math.max(0, entryDepth() - nextDepth)
      if (!window.history.state) window.history.replaceState({ depth: 0 }, '')
    }
    // The first report is the home page's. What the browser was opened with stays until its screen is there: a
    // reload in between finds it.
    shown = depth ? shownAddress(url) : window.location.href
    depth = nextDepth
    align()
  },
}
