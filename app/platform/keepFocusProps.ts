/**
 * Props for a view that contains buttons. A tap on one of them then doesn't take the focus from a text field, so that
 * the keyboard stays open. Empty on phones, where buttons never take the focus.
 */
export const keepFocusProps: object = {}
