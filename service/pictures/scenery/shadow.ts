const COLOR = '#3b2417'

/** The gradients that `drawShadow` uses. Each picture must contain them once. */
export const SHADOW_GRADIENTS = `<radialGradient id="shadow"><stop offset=".3" stop-color="${COLOR}" stop-opacity=".34"/><stop offset="1" stop-color="${COLOR}" stop-opacity="0"/></radialGradient>
  <radialGradient id="ringShadow"><stop offset=".15" stop-color="${COLOR}" stop-opacity=".1"/><stop offset=".3" stop-color="${COLOR}" stop-opacity=".34"/><stop offset="1" stop-color="${COLOR}" stop-opacity="0"/></radialGradient>`

/** Draws a soft shadow. "ringShadow" is light in the middle, for things that may have a hole, such as bagels. */
export const drawShadow = (x: number, y: number, rx: number, ry: number, gradient = 'shadow') =>
  `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${rx.toFixed(1)}" ry="${ry.toFixed(1)}" fill="url(#${gradient})"/>`
