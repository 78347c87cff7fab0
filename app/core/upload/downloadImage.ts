import { openTopTipPermission } from '@/core/dialog/tips'
import { BusinessError } from '@/core/errors/BusinessError'
import { overlays } from '@/core/overlay/overlays'
import { gallery } from '@/platform/gallery'

const EXPLANATION =
  '权限申请说明\n存储权限用于向你提供读取与写入图片功能，在使用创建食谱、创建作品等功能时提供选取上传图片的能力'

type ShowTip = (text: string) => void

/** Says what the permission is for while the system asks for it. */
async function mayUseGallery(showTip?: ShowTip) {
  if (await gallery.hasPermission()) return true
  const node = openTopTipPermission(EXPLANATION)
  showTip?.(EXPLANATION)
  try {
    return await gallery.requestPermission()
  } finally {
    showTip?.('')
    overlays.hideView(node)
  }
}

/** Saves a picture to the phone's gallery. `showTip` also gets the explanation, for a screen that covers tips. */
export async function downloadImage(address: string, showTip?: ShowTip) {
  if (!(await mayUseGallery(showTip))) throw new BusinessError('请打开权限')
  await gallery.save(address)
}
