import { deviceUtil } from './deviceUtil'

const screens = new Set<object>()

/** Keeps the phone's screen on for as long as one of the app's screens asks for it. */
export function keepAwake(screen: object, isOn: boolean) {
  if (isOn) screens.add(screen)
  else screens.delete(screen)
  // A screen that opens asks before the one below it is paused.
  deviceUtil.setIdleTimerDisabled(screens.size > 0)
}
