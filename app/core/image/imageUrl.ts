import { getUrlHost, isOnDomain } from '@/core/router/url'
import { settings } from '@/core/settings'

export interface Size {
  width: number
  height: number
}

/**
 * Images are requested in multiples of this width, in pixels, so that the image server can answer most requests from
 * its cache.
 */
const IMAGE_WIDTH_STEP = 216
const MAX_IMAGE_WIDTH = 5 * IMAGE_WIDTH_STEP

const imageHosts: string[] = [settings.imageHost, settings.headerSignedImageHost, settings.urlSignedImageHost]

/** Whether the image is on one of the app's own image servers. Only these can resize images and accept signatures. */
export const isOnImageServer = (address: string) =>
  isOnDomain(address, settings.domain) || imageHosts.includes(getUrlHost(address))

/**
 * Replaces the host in the URL of an image on the app's image servers: one host expects the signature in a request
 * header, the other one in the URL. Returns the URLs of other images unchanged.
 */
export const replaceImageHost = (host: string, address: string) =>
  imageHosts.includes(getUrlHost(address)) ? address.replace(/\/\/[^/?#]+/, `//${host}`) : address

/** Returns the original size of an image. The server appends it to the URL, e.g. `?750X1000`. */
export function getSizeFromUri(address: string): Size | undefined {
  const [, width, height] = /^[^?]*\?(\d+)[Xx](\d+)[^?]*$/.exec(address) ?? []
  return Number(width) && Number(height) ? { width: Number(width), height: Number(height) } : undefined
}

/** Scales a size down until it fits into `max`, keeping its aspect ratio. */
export function cutSize(size: Size, max: Size): Size {
  const ratio = size.height / size.width
  const maxRatio = max.height / max.width
  if (ratio >= maxRatio && size.height > max.height) return { width: max.height / ratio, height: max.height }
  if (ratio <= maxRatio && size.width > max.width) return { width: max.width, height: max.width * ratio }
  return size
}

/** Returns the width to request from the image server: the next larger one of five fixed widths. */
export const getDegreeWidth = (width: number) =>
  width <= MAX_IMAGE_WIDTH ? Math.max(1, Math.ceil(width / IMAGE_WIDTH_STEP)) * IMAGE_WIDTH_STEP : MAX_IMAGE_WIDTH

/**
 * Returns the URL of a scaled-down copy. It has about twice the display size, to be sharp on phones, but isn't
 * larger than the original.
 */
export function getCompressUri(address: string, display: Size, full: Size) {
  if (!isOnImageServer(address)) return address
  const wantedWidth = getDegreeWidth(display.width * 2)
  const wanted = cutSize({ width: wantedWidth, height: (wantedWidth * display.height) / display.width }, full)
  const width = Math.floor(wanted.width)
  const height = Math.floor(wanted.height)
  if (width === full.width && height === full.height) return address
  return `${address}&imageView2/1/w/${width}/h/${height}`
}

/**
 * Returns the URL of a scaled-down copy for this display size. If only the width or the height is given, the aspect
 * ratio determines the other one. Returns the URL unchanged if it doesn't contain the original size.
 */
export function handleQiniuImage(address: string, { width, height }: Partial<Size>) {
  const full = getSizeFromUri(address)
  if (!full || !(width || height)) return address
  const scale = full.height / full.width
  const display = { width: width || Number(height) / scale, height: height || Number(width) * scale }
  return getCompressUri(address, display, full)
}
