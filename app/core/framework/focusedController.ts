import type { ControllerHooks } from './createClass'

/** Controller of the focused screen. Undefined if the page has no controller. */
let focusedController: Partial<ControllerHooks> | undefined

export const getFocusedController = () => focusedController
export const setFocusedController = (controller?: object) => {
  focusedController = controller
}
