import { AppState } from 'react-native'
import { page } from '@/core/page/page'
import { serviceTime } from '@/core/util/serviceTime'

/** Who pays, shares or takes a picture in another app is back before that, and finds everything as it was. */
const SHORT_LOOK = 10 * 60_000

const dayOf = (time: number) => new Date(time).toDateString()

/** Who comes back to the app after a while, or on another day, comes back to the page in front: it loads what it shows. */
export function followReturns() {
  let leftAt: number | undefined
  AppState.addEventListener('change', (state) => {
    const now = serviceTime()
    if (state !== 'active') {
      leftAt ??= now
      return
    }
    const isOver = leftAt !== undefined && (now - leftAt >= SHORT_LOOK || dayOf(now) !== dayOf(leftAt))
    leftAt = undefined
    if (isOver) page.reload()
  })
}
