import type { FormPicture } from '@/components/ui/PictureTiles'

/** The addresses of those pictures that the service has, in the order in which the strip of tiles shows them. */
export const toImages = (pictures: readonly FormPicture[]) => pictures.flatMap(({ url }) => url || []).reverse()

export const toPictures = (images: readonly string[]): FormPicture[] =>
  images.map((url, index) => ({ key: `${url}${index}`, url })).reverse()
