import { getPendingPictures } from '@/components/ui/pendingPictures'
import { confirmLeaving } from '@/core/dialog/confirmLeaving'

/**
 * Mixin for the controller of a form with an `ImageInput`. Asks for confirmation before the screen closes while a
 * picture is being uploaded: unlike the rest of the draft, it would be lost.
 */
export const pendingPicturesMixin = {
  canClose(this: object) {
    return getPendingPictures(this).size === 0 || confirmLeaving('图片', '上传')
  },
}
