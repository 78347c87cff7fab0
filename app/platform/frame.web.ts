/** On a window wider than a phone the app appears in a phone-sized frame. */
const PHONE = { width: 390, height: 844 }
const WIDEST_PHONE = 500

const isWide = window.innerWidth > WIDEST_PHONE

export const frame = {
  width: isWide ? PHONE.width : window.innerWidth,
  height: isWide ? Math.min(PHONE.height, window.innerHeight) : window.innerHeight,
  pixelRatio: window.devicePixelRatio || 1,
}
