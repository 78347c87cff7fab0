/** Size of the app in a browser window that is wider than a phone. */
const PHONE_SIZE = { width: 390, height: 844 }
const MAX_PHONE_WIDTH = 500

const isWide = window.innerWidth > MAX_PHONE_WIDTH

export const windowMetrics = {
  // A browser has no status or navigation bar that overlaps the page.
  top: 0,
  bottom: 0,
  width: isWide ? PHONE_SIZE.width : window.innerWidth,
  height: isWide ? Math.min(PHONE_SIZE.height, window.innerHeight) : window.innerHeight,
  // At least 2, also on desktop screens with a ratio of 1: `rpx` rounds down to whole pixels, and lines thinner than
  // one pixel would disappear.
  pixelRatio: Math.max(window.devicePixelRatio || 1, 2),
}
