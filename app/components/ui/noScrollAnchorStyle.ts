/**
 * Turns off the browser's scroll anchoring, for lists with tabs. Otherwise, when the first rows of a tab load above the
 * spinner, the browser keeps the spinner in view and scrolls past the rows.
 */
export const noScrollAnchorStyle: object = { overflowAnchor: 'none' }
