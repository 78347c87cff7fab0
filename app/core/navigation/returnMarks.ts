import { navigationStateListenerCenter } from './navigationState'
import { rootNavigator } from './rootNavigator'

interface MarkedScreen {
  key: string
  /** Called when the app returns to this screen at the end of a flow, e.g. to like a recipe after the login. */
  onReturn?: () => void
  /**
   * Whether the screen stays marked until it closes, so that several flows can return to it. True if the page marked
   * itself while it was being created.
   */
  isLasting: boolean
  isCovered: boolean
}

/**
 * Screens to which the app returns at the end of a flow of several screens, such as a login. The newest mark is last,
 * and is used first: a login may be part of another flow.
 */
let markedScreens: MarkedScreen[] = []

// Remove the marks of closed screens, and of screens to which the user has gone back without finishing the flow.
navigationStateListenerCenter.add((_previous, { routes }) => {
  const front = routes.at(-1)?.key
  markedScreens = markedScreens.filter(({ key, isLasting, isCovered }) => {
    if (key === front) return isLasting || !isCovered
    return routes.some((route) => route.key === key)
  })
  for (const mark of markedScreens) mark.isCovered = mark.key !== front
})

/** Marks screens to which the app returns when the user has finished a flow of several screens, such as a login. */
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
