/** On a window wider than a phone the app appears in a phone-sized frame. */
const PHONE = { width: 390, height: 844 }
const WIDEST_PHONE = 500

const isWide = window.innerWidth > WIDEST_PHONE

export const frame = {
  // It has no bars of its own above the page.
  top: 0,
  bottom: 0,
  width: isWide ? PHONE.width : window.innerWidth,
  height: isWide ? Math.min(PHONE.height, window.innerHeight) : window.innerHeight,
  // A desktop screen of ratio 1 draws half a unit as a whole line; counted as 1 such lines would vanish.
  pixelRatio: Math.max(window.devicePixelRatio || 1, 2),
}
