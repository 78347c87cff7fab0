import { frame } from '@/platform/frame'

const { width, pixelRatio } = frame

/** Converts a length of the 750 units wide design to layout units that end on a physical pixel. */
export function rpx(length = 0) {
  const value = (length * width) / 750
  const fraction = value - Math.trunc(value)
  return fraction > 0 ? value - (fraction % (1 / pixelRatio)) : value
}
