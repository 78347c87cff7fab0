/** The app and its service share the page's own origin. */
export const origin = window.location.origin
