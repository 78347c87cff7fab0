import { deviceUtil } from './deviceUtil'

const screens = new Set<object>()

/**
 * Keeps the phone's screen on for as long as one of the app's screens asks for it: one that closes gives up its wish
 * when the one below it may have asked again.
 */
function keepAwake(screen: object, isOn: boolean) {
  const wasOn = screens.size > 0
  if (isOn) screens.add(screen)
  else screens.delete(screen)
  if (screens.size > 0 !== wasOn) deviceUtil.setIdleTimerDisabled(!wasOn)
}

/** For `uses` of a controller: its screen keeps the phone on while it is in front. */
export const staysAwake = {
  onWillFocus(this: object) {
    keepAwake(this, true)
  },
  onPause(this: object) {
    keepAwake(this, false)
  },
  onDestroy(this: object) {
    keepAwake(this, false)
  },
}
