/** The controller whose screen had focus last; none while a plain component has it. */
let focused: ({ onResume?(): void; onShow?(): void } & object) | undefined

export const getFocusedController = () => focused
export const setFocusedController = (controller?: object) => {
  focused = controller
}
