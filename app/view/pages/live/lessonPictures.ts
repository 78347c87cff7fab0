import type { FormPicture } from '@/components/ui/PictureTiles'

/**
 * The addresses of those pictures that the service has, in the order in which the strip of tiles shows them. One stays
 * until its replacement has been uploaded.
 */
export const toImages = (pictures: readonly FormPicture[]) =>
  pictures.flatMap(({ url, former }) => url || former || []).reverse()

export const toPictures = (images: readonly string[]): FormPicture[] =>
  images.map((url, index) => ({ key: `${url}${index}`, url })).reverse()
