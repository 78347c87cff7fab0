import type { Dialog, OverlayElement, OverlayOptions } from './Dialog'

let host: Dialog | null = null

/** Reaches the mounted overlay host. Before there is one, nothing opens. */
export const overlays = {
  /** Gives what ends it. By then a new window may have a host of its own. */
  setHost(dialog: Dialog) {
    host = dialog
    return () => {
      if (host === dialog) host = null
    }
  },
  showView: (options: OverlayOptions) => host?.showView(options),
  /** Whether anything that keeps the user from the screen lies above it. */
  isCovering: () => host?.isCovering() ?? true,
  hideView: (node?: number) => host?.hideView(node) ?? false,
  updateView: (node?: number, view?: OverlayElement) => host?.updateView(node, view),
}
