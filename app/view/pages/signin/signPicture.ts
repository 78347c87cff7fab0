import { settings } from '@/core/settings'

/** One of the sign-in's fixed pictures, by its name and its full size in pixels. */
export const signPicture = (name: string, width: number, height = width) =>
  `${settings.imageUrl}/sign.${name}?${width}X${height}`
