import { launchImageLibraryAsync, type MediaType } from 'expo-image-picker'
import { BusinessError } from '@/core/errors/BusinessError'
import { deleteOldPickedFiles } from '@/platform/pickedFiles'
import type { CropOptions } from './CropView'

/** URIs of a cropped picture and of its original, both on this device. */
interface CroppedPicture {
  path: string
  originPath: string
}

async function pickMedia(mediaTypes: MediaType, max: number, compress?: boolean) {
  deleteOldPickedFiles()
  const { assets } = await launchImageLibraryAsync({
    mediaTypes,
    allowsMultipleSelection: max > 1,
    orderedSelection: true,
    selectionLimit: max,
    quality: compress ? 0.8 : 1,
  }).catch((error) => {
    // This happens, for example, if a photo is only in the cloud and the phone is offline, or if there's no space for
    // the app's copy of it.
    console.warn(error)
    throw new BusinessError('无法打开所选的文件，请重试或换一个')
  })
  // The user has canceled the dialog. An error without a message ends the caller's task and shows nothing.
  if (!assets?.length) throw new BusinessError()
  // Browsers ignore `selectionLimit`.
  return assets.slice(0, max)
}

/**
 * Lets the user pick up to `max` pictures, and resolves to their URIs in the order chosen. With `crop`, the user picks
 * a single picture and crops it.
 */
function openImage(max: number, crop?: undefined, compress?: boolean): Promise<string[]>
function openImage(max: 1, crop: CropOptions, compress?: boolean): Promise<CroppedPicture[]>
async function openImage(max: number, crop?: CropOptions, compress?: boolean) {
  // Start loading the crop view's code while the user picks a picture.
  const cropView = crop && import('./gestureViews')
  const pictures = await pickMedia('images', max, compress)
  if (!cropView) return pictures.map(({ uri }) => uri)
  const { cropPicture } = await cropView
  return [{ path: await cropPicture(pictures[0], crop), originPath: pictures[0].uri }]
}

export const imagePicker = {
  openImage,
  openVideo: async () => (await pickMedia('videos', 1)).map(({ uri }) => uri),
}
