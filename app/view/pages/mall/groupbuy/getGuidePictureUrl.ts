import { settings } from '@/core/settings'

/**
 * Returns the URL of a picture that explains group buying. The URL contains the original size in pixels, so that the
 * aspect ratio is known before the picture is loaded.
 */
export const getGuidePictureUrl = (name: string, width: number, height: number) =>
  `${settings.imageUrl}/groupbuy.${name}?${width}X${height}`
