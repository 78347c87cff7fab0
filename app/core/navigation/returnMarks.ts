import { navigationStateListenerCenter } from './navigationState'
import { rootNavigator } from './rootNavigator'

interface Mark {
  /** The marked screen. */
  key: string
  /** Where the user was going when the screen was left. */
  onReturn?: () => void
  /** Set by a page while it was being created: every flow that begins above it ends there, as long as it is open. */
  isLasting: boolean
  isCovered: boolean
}

/** The newest one comes last: a flow within a flow returns first. */
let marks: Mark[] = []

// A flow that the user has left returns nowhere any more.
navigationStateListenerCenter.add((_previous, { routes }) => {
  const front = routes.at(-1)?.key
  marks = marks.filter(({ key, isLasting, isCovered }) => {
    if (key === front) return isLasting || !isCovered
    return routes.some((route) => route.key === key)
  })
  for (const mark of marks) mark.isCovered = mark.key !== front
})

/** The screens that flows return to when they are done. */
export const returnMarks = {
  add(onReturn?: () => void) {
    const key = rootNavigator.getRoutes().at(-1)?.key
    if (!key) return
    const isReported = navigationStateListenerCenter.getCurrentState()?.routes.some((route) => route.key === key)
    marks.push({ key, onReturn, isLasting: !isReported, isCovered: false })
  },

  /** The index of the newest marked screen among the open ones, -1 when there is none. */
  take() {
    const keys = rootNavigator.getRoutes().map(({ key }) => key)
    const mark = marks.findLast(({ key }) => keys.includes(key))
    if (mark && !mark.isLasting) marks = marks.filter((other) => other !== mark)
    return { index: mark ? keys.indexOf(mark.key) : -1, onReturn: mark?.onReturn }
  },
}
