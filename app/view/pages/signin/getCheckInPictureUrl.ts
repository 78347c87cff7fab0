import { settings } from '@/core/settings'

/**
 * Returns the URL of a picture for the daily check-in. The URL contains the original size in pixels, so that the aspect
 * ratio is known before the picture is loaded.
 */
export const getCheckInPictureUrl = (name: string, width: number, height = width) =>
  `${settings.imageUrl}/sign.${name}?${width}X${height}`
