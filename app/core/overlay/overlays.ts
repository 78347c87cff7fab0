import type { Dialog, OverlayElement, OverlayOptions } from './Dialog'

let host: Dialog | null = null

/**
 * Opens, updates and closes overlays such as dialogs, panels and tips. Does nothing until the `Dialog` component, which
 * renders them, is mounted.
 */
export const overlays = {
  /**
   * The `ref` callback of the `Dialog` component. The returned cleanup function does nothing if another `Dialog` has
   * been mounted since, e.g. because Android has opened a new window for the app.
   */
  setHost(dialog: Dialog) {
    host = dialog
    return () => {
      if (host === dialog) host = null
    }
  },
  showView: (options: OverlayOptions) => host?.showView(options),
  /** Also true before the `Dialog` component is mounted, since no overlay can open yet. */
  isScreenCovered: () => host?.isScreenCovered() ?? true,
  hideView: (node?: number) => host?.hideView(node) ?? false,
  updateView: (node?: number, view?: OverlayElement) => host?.updateView(node, view),
}
