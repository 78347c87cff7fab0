import { openTopTipPermission } from '@/core/dialog/tips'
import { BusinessError } from '@/core/errors/BusinessError'
import { genTimeStampSignUrl } from '@/core/image/signatures'
import { overlays } from '@/core/overlay/overlays'
import { gallery } from '@/platform/gallery'

const PERMISSION_EXPLANATION =
  '权限申请说明\n存储权限用于向你提供读取与写入图片功能，在使用创建食谱、创建作品等功能时提供选取上传图片的能力'

type ShowTip = (text: string) => void

/**
 * Resolves to true if the app may save pictures to the gallery. If the system has to ask the user first, an explanation
 * is shown above its dialog.
 */
async function requestGalleryPermission(showTip?: ShowTip) {
  if (await gallery.hasPermission()) return true
  const node = openTopTipPermission(PERMISSION_EXPLANATION)
  showTip?.(PERMISSION_EXPLANATION)
  try {
    return await gallery.requestPermission()
  } finally {
    showTip?.('')
    overlays.hideView(node)
  }
}

/**
 * Saves a picture to the phone's gallery. Full-screen views cover the app's own tips, so they pass `showTip` to show
 * the explanation of the permission themselves. It's called with "" to hide the explanation.
 */
export async function downloadImage(address: string, showTip?: ShowTip) {
  if (!(await requestGalleryPermission(showTip))) throw new BusinessError('请打开权限')
  await gallery.save(genTimeStampSignUrl(address))
}
