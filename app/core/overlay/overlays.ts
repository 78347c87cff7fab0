import type { Dialog, OverlayElement, OverlayOptions } from './Dialog'

let host: Dialog | null = null

/**
 * Opens, updates and closes overlays such as dialogs, panels and tips. Does nothing until the `Dialog` component, which
 * renders them, is mounted.
 */
export const overlays = {
  /**
   * The `ref` callback of the `Dialog` component. Returns its cleanup function, which does nothing if a new window of
   * the app has already mounted another `Dialog`.
   */
  setHost(dialog: Dialog) {
    host = dialog
    return () => {
      if (host === dialog) host = null
    }
  },
  showView: (options: OverlayOptions) => host?.showView(options),
  /** Whether an overlay covers the current screen. */
  isScreenCovered: () => host?.isScreenCovered() ?? true,
  hideView: (node?: number) => host?.hideView(node) ?? false,
  updateView: (node?: number, view?: OverlayElement) => host?.updateView(node, view),
}
