/**
 * Props for a view with buttons that don't take the focus from a text field, so that the keyboard stays open. Phones
 * need none: their buttons never take it.
 */
export const keepFocusProps: object = {}
