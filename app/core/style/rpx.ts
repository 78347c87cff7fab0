import { windowMetrics } from '@/platform/windowMetrics'

const { width, pixelRatio } = windowMetrics

/**
 * Converts a length from the design, which is 750 units wide, to the width of this screen. Rounds down to whole
 * physical pixels.
 */
export function rpx(length = 0) {
  const value = (length * width) / 750
  const fraction = value - Math.trunc(value)
  return fraction > 0 ? value - (fraction % (1 / pixelRatio)) : value
}
