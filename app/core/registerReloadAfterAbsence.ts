import { AppState } from 'react-native'
import { page } from '@/core/page/page'
import { getServerTime } from '@/core/util/serverTime'

/** Shorter absences don't reload the page: the user was probably paying, sharing or taking a picture in another app. */
const MIN_ABSENCE_MS = 10 * 60_000

const getDay = (time: number) => new Date(time).toDateString()

/** Reloads the current page when the user returns to the app after at least 10 minutes, or on another day. */
export function registerReloadAfterAbsence() {
  let leftAt: number | undefined
  AppState.addEventListener('change', (state) => {
    const now = getServerTime()
    if (state !== 'active') {
      leftAt ??= now
      return
    }
    const shouldReload = leftAt !== undefined && (now - leftAt >= MIN_ABSENCE_MS || getDay(now) !== getDay(leftAt))
    leftAt = undefined
    if (shouldReload) page.reload()
  })
}
