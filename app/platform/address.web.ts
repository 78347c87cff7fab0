import { shownAddress } from '@/core/router/shownAddress'
import { pressBack } from './backButton.web'

interface Pages {
  go(address: string): unknown
  back(count: number): unknown
}

/**
 * Keeps the browser's history in step with the stack of screens: one entry a screen, and one below the
 * first screen, so that the browser's back button reaches the app there too.
 */
let page: Pages
let depth = 0
let shown = ''
/** What the history held before a reload: those entries stay below ours. */
let ground = 0
/** The browser leaves entries a moment after it was asked to; until then it tells the old place. */
let isLeaving = false

const place = () => (window.history.state?.depth as number | undefined) ?? 0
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
  const ahead = place() - depth - ground
  if (ahead > 0) {
    isLeaving = true
    leave(ahead)
  } else {
    for (let next = place() + 1; next <= depth + ground; next++) window.history.pushState({ depth: next }, '', shown)
    replace()
  }
}

window.addEventListener('popstate', () => {
  if (isLeaving) {
    isLeaving = false
    align()
    return
  }
  const steps = depth + ground - place()
  if (steps === 0) replace()
  else if (steps < 0) page.go(window.location.href)
  else if (steps === 1 || steps >= depth) {
    pressBack()
    // A press that closed an overlay, or nothing at all, leaves the screens as they were.
    setTimeout(align)
  } else page.back(steps)
})

export const address = {
  connect(pages: Pages) {
    page = pages
  },
  report(url: string, nextDepth: number) {
    if (!depth) {
      ground = Math.max(0, place() - nextDepth)
      if (!window.history.state) window.history.replaceState({ depth: 0 }, '')
    }
    depth = nextDepth
    shown = shownAddress(url)
    align()
  },
}
