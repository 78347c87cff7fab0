/** Controller of the focused screen. Undefined if the page has no controller. */
let focusedController: ({ onResume?(): void; onShow?(): void } & object) | undefined

export const getFocusedController = () => focusedController
export const setFocusedController = (controller?: object) => {
  focusedController = controller
}
