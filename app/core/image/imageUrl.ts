import { hostOf, isOnDomain } from '@/core/router/url'
import { settings } from '@/core/settings'

export interface Size {
  width: number
  height: number
}

/** The image service scales pictures to these widths only, so that its cache serves most requests. */
const WIDTH_STEP = 216
const WIDEST = 5 * WIDTH_STEP

const imageHosts: string[] = [settings.imageHost, settings.headerSignedImageHost, settings.urlSignedImageHost]

/** Whether the product's own image service answers for this picture: only there go sizes and signatures. */
export const isOwnPicture = (address: string) =>
  isOnDomain(address, settings.domain) || imageHosts.includes(hostOf(address))

/** Moves a stored picture to the host that accepts the kind of signature it will carry. */
export const moveTo = (host: string, address: string) =>
  imageHosts.includes(hostOf(address)) ? address.replace(/\/\/[^/?#]+/, `//${host}`) : address

/** The full size that the service writes behind a picture's address, as in `?750X1000`. */
export function getSizeFromUri(address: string): Size | undefined {
  const [, width, height] = /^[^?]*\?(\d+)[Xx](\d+)[^?]*$/.exec(address) ?? []
  return Number(width) && Number(height) ? { width: Number(width), height: Number(height) } : undefined
}

/** Shrinks a size until it fits into the other; its shape stays. */
export function cutSize(size: Size, max: Size): Size {
  const ratio = size.height / size.width
  const maxRatio = max.height / max.width
  if (ratio >= maxRatio && size.height > max.height) return { width: max.height / ratio, height: max.height }
  if (ratio <= maxRatio && size.width > max.width) return { width: max.width, height: max.width * ratio }
  return size
}

export const getDegreeWidth = (width: number) =>
  width <= WIDEST ? Math.max(1, Math.ceil(width / WIDTH_STEP)) * WIDTH_STEP : WIDEST

/** The address of a copy that is sharp at the display size, and no larger than the picture itself. */
export function getCompressUri(address: string, display: Size, full: Size) {
  if (!isOwnPicture(address)) return address
  const wantedWidth = getDegreeWidth(display.width * 2)
  const wanted = cutSize({ width: wantedWidth, height: (wantedWidth * display.height) / display.width }, full)
  const width = Math.floor(wanted.width)
  const height = Math.floor(wanted.height)
  if (width === full.width && height === full.height) return address
  return `${address}&imageView2/1/w/${width}/h/${height}`
}

/** Asks for a copy of the picture in the size shown; a missing side follows the picture's shape. */
export function handleQiniuImage(address: string, { width, height }: Partial<Size>) {
  const full = getSizeFromUri(address)
  if (!full || !(width || height)) return address
  const scale = full.height / full.width
  const display = { width: width || Number(height) / scale, height: height || Number(width) * scale }
  return getCompressUri(address, display, full)
}
