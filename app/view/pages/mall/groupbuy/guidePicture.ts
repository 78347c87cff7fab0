import { settings } from '@/core/settings'

/** One of the fixed pictures that explain group buying, by its name and its full size in pixels. */
export const guidePicture = (name: string, width: number, height: number) =>
  `${settings.imageUrl}/groupbuy.${name}?${width}X${height}`
