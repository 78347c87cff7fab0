import { launchImageLibraryAsync, type MediaType } from 'expo-image-picker'
import { BusinessError } from '@/core/errors/BusinessError'
import type { CropOptions } from './CropView'

/** The addresses of a picture on this device, cut to shape and as it was. */
interface CroppedPicture {
  path: string
  originPath: string
}

async function pick(mediaTypes: MediaType, max: number, compress?: boolean) {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes,
    allowsMultipleSelection: max > 1,
    orderedSelection: true,
    selectionLimit: max,
    quality: compress ? 0.8 : 1,
  })
  // Whoever cancels knows it: an error without a message ends the caller's step and shows nothing.
  if (!assets?.length) throw new BusinessError()
  // A browser's file dialog has no limit.
  return assets.slice(0, max)
}

/** Gives the addresses of up to `max` pictures in the order chosen; with a crop frame, of one in both forms. */
function openImage(max: number, crop?: undefined, compress?: boolean): Promise<string[]>
function openImage(max: 1, crop: CropOptions, compress?: boolean): Promise<CroppedPicture[]>
async function openImage(max: number, crop?: CropOptions, compress?: boolean) {
  // Loads while the user chooses.
  const cropView = crop && import('./zoomable')
  const pictures = await pick('images', max, compress)
  if (!cropView) return pictures.map(({ uri }) => uri)
  const { cropPicture } = await cropView
  return [{ path: await cropPicture(pictures[0], crop), originPath: pictures[0].uri }]
}

export const imagePicker = {
  openImage,
  openVideo: async () => (await pick('videos', 1)).map(({ uri }) => uri),
}
