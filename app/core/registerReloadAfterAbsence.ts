import { AppState } from 'react-native'
import { getFocusedController } from '@/core/framework/focusedController'
import { page } from '@/core/page/page'
import { getServerTime } from '@/core/util/serverTime'

/** Shorter absences don't reload the page: the user was probably paying, sharing or taking a picture in another app. */
const MIN_ABSENCE_MS = 10 * 60_000

const formatDay = (time: number) => new Date(time).toDateString()

/**
 * Reloads the current page when the user returns to the app after at least 10 minutes, or on another day. Pages whose
 * controller sets `reloadsOnReturn` are reloaded after any absence.
 */
export function registerReloadAfterAbsence() {
  let leftAt: number | undefined
  AppState.addEventListener('change', (state) => {
    const now = getServerTime()
    if (state !== 'active') {
      leftAt ??= now
      return
    }
    // `now - leftAt` is negative if the user has set the phone's clock back. Reload the page then, too: the responses
    // contain the server's time, which corrects the app's clock.
    const isOutdated =
      leftAt !== undefined && (Math.abs(now - leftAt) >= MIN_ABSENCE_MS || formatDay(now) !== formatDay(leftAt))
    leftAt = undefined
    if (isOutdated || getFocusedController()?.reloadsOnReturn) page.reload()
  })
}
