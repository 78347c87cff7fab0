/** Controller of the focused screen. Undefined if the page has no controller. */
let focused: ({ onResume?(): void; onShow?(): void } & object) | undefined

export const getFocusedController = () => focused
export const setFocusedController = (controller?: object) => {
  focused = controller
}
