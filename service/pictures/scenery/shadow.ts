/** The gradient that `drawShadow` uses. Each picture must contain it once. */
export const SHADOW_GRADIENT =
  '<radialGradient id="shadow"><stop offset=".3" stop-color="#3b2417" stop-opacity=".34"/><stop offset="1" stop-color="#3b2417" stop-opacity="0"/></radialGradient>'

export const drawShadow = (x: number, y: number, rx: number, ry: number) =>
  `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${rx.toFixed(1)}" ry="${ry.toFixed(1)}" fill="url(#shadow)"/>`
