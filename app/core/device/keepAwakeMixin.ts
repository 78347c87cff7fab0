import { deviceUtil } from './deviceUtil'

const awakeScreens = new Set<object>()

/**
 * Keeps the phone's display on while at least one screen needs it. A single flag wouldn't do: when a screen closes, it
 * may release the display only after the screen below has requested it.
 */
function setKeepAwake(screen: object, isOn: boolean) {
  const wasOn = awakeScreens.size > 0
  if (isOn) awakeScreens.add(screen)
  else awakeScreens.delete(screen)
  if (awakeScreens.size > 0 !== wasOn) deviceUtil.setIdleTimerDisabled(!wasOn)
}

/** Mixin for the `uses` of a controller: keeps the phone's display on while the controller's screen is focused. */
export const keepAwakeMixin = {
  onWillFocus(this: object) {
    setKeepAwake(this, true)
  },
  onPause(this: object) {
    setKeepAwake(this, false)
  },
  onDestroy(this: object) {
    setKeepAwake(this, false)
  },
}
