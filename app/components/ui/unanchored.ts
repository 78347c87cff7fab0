/**
 * The style of a list whose tabs change its rows. Without it a browser holds on to the spinner when a tab's first rows
 * come above it, and scrolls past them.
 */
export const unanchored: object = { overflowAnchor: 'none' }
