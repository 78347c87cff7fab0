import { navigationStateListenerCenter } from './navigationState'
import { rootNavigator } from './rootNavigator'

interface MarkedScreen {
  key: string
  /** Called when a flow returns to the screen, e.g. to like a recipe after the login. */
  onReturn?: () => void
  /**
   * Whether the mark stays until the screen closes, so that several flows can return to it. True if the page marked
   * itself while it was being created.
   */
  isLasting: boolean
  isCovered: boolean
}

/** Newest mark last. Flows can be nested: a login within another flow returns to its own mark first. */
let markedScreens: MarkedScreen[] = []

// Remove the marks of flows that the user has left: the marked screen is closed, or on top again.
navigationStateListenerCenter.add((_previous, { routes }) => {
  const front = routes.at(-1)?.key
  markedScreens = markedScreens.filter(({ key, isLasting, isCovered }) => {
    if (key === front) return isLasting || !isCovered
    return routes.some((route) => route.key === key)
  })
  for (const mark of markedScreens) mark.isCovered = mark.key !== front
})

/** The screens to which flows of several screens, such as a login, return when they are done. */
export const returnMarks = {
  add(onReturn?: () => void) {
    const key = rootNavigator.getRoutes().at(-1)?.key
    if (!key) return
    const isReported = navigationStateListenerCenter.getCurrentState()?.routes.some((route) => route.key === key)
    markedScreens.push({ key, onReturn, isLasting: !isReported, isCovered: false })
  },

  /**
   * Removes the newest mark, unless it is lasting. Returns its `onReturn` and the index of its screen in the stack, or
   * -1 if no screen is marked.
   */
  takeLatest() {
    const keys = rootNavigator.getRoutes().map(({ key }) => key)
    const mark = markedScreens.findLast(({ key }) => keys.includes(key))
    if (mark && !mark.isLasting) markedScreens = markedScreens.filter((other) => other !== mark)
    return { index: mark ? keys.indexOf(mark.key) : -1, onReturn: mark?.onReturn }
  },
}
