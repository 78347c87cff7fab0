import { deviceUtil } from './deviceUtil'

const screens = new Set<object>()

/**
 * Keeps the phone's display on as long as one of the app's screens needs it. A single flag wouldn't do: a closing
 * screen may release the display after the screen below has requested it.
 */
function keepAwake(screen: object, isOn: boolean) {
  const wasOn = screens.size > 0
  if (isOn) screens.add(screen)
  else screens.delete(screen)
  if (screens.size > 0 !== wasOn) deviceUtil.setIdleTimerDisabled(!wasOn)
}

/** Mixin for the `uses` of a controller: keeps the phone's display on while the controller's screen is focused. */
export const keepAwakeMixin = {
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
