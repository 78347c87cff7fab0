import type { ControllerHooks } from './createClass'

/** Undefined if the focused page is a plain component, which has no controller. */
let focusedController: Partial<ControllerHooks> | undefined

export const getFocusedController = () => focusedController
export const setFocusedController = (controller?: object) => {
  focusedController = controller
}
