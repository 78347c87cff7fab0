import type { StyleProp, ViewStyle } from 'react-native'
import { confirm, promptForText } from '@/core/dialog/confirm'
import { openErrorTopTip, openExceptionTopTip, openToast, openTopTip, openTopTipPermission } from '@/core/dialog/tips'
import { closeLoading, openLoading } from '@/core/page/loading'
import { page } from '@/core/page/page'
import { ImagePreview } from '@/core/upload/ImagePreview'
import type { ImageUploadViewProps } from '@/core/upload/ImageUploadView'
import { message } from '@/core/util/message'
import { AddPanel } from './AddPanel'
import { CopyTip } from './CopyTip'
import { openCommentWarn } from './openCommentWarn'
import { PushMessageBanner, type PushMessageBannerProps } from './PushMessageBanner'
import { type ShareOtherButton, SharePanel } from './SharePanel'
import { openDrawTaskTip, openTaskTip } from './taskTips'
import { WxShareTip } from './WxShareTip'

const MAX_UPLOAD_PICTURE_COUNT = 9

/**
 * Shows dialogs, tips, panels and the loading spinner above the current page.
 *
 * The panels in this folder can't import `dialog`, because this file imports them. They import single functions
 * instead, e.g. `openTopTip` from `tips.tsx`.
 */
export const dialog = {
  message,
  confirm,
  input: promptForText,
  openActivityInput: promptForText,
  openLoading,
  closeLoading,
  openTopTip,
  openErrorTopTip,
  openExceptionTopTip,
  openTopTipPermission,
  openToast,
  openCommentWarn,
  openDrawTaskTip,
  openTaskTip,
  hideView: (node?: number) => page.hideView(node),

  /** Shows a bubble at this position with a button that copies the text. */
  openCopyTip(clipText: string, position: StyleProp<ViewStyle>) {
    page.showView(<CopyTip clipText={clipText} style={position} />)
  },

  openWxShareTip(text: string, next?: () => void) {
    page.showView(<WxShareTip text={text} next={next} />)
  },

  /** Opens the panel to share the content that the screen has set with `shareSDK.setConfig`. */
  openShare(others?: readonly ShareOtherButton[], title?: string) {
    page.showView(<SharePanel others={others} title={title} />)
  },

  previewImage(imageUrls: readonly { url: string }[], index: number, showDownload = false) {
    page.showView(<ImagePreview imageUrls={imageUrls} index={index} showDownload={showDownload} />)
  },

  openAdd({ draftNum }: { draftNum?: number }) {
    page.showView(<AddPanel draftNum={draftNum} />)
  },

  openPushMessage(props: PushMessageBannerProps) {
    page.showView(<PushMessageBanner {...props} />, true, 1)
  },

  /** Rejects if the user picks no pictures. */
  async openImageUpload(props: Omit<ImageUploadViewProps, 'images'>) {
    // Lazy-loaded to keep this code out of the startup bundle.
    const [{ ImageUploadView }, { imagePicker }] = await Promise.all([
      import('@/core/upload/ImageUploadView'),
      import('@/core/upload/imagePicker'),
    ])
    const images = await imagePicker.openImage(MAX_UPLOAD_PICTURE_COUNT)
    page.showView(<ImageUploadView {...props} images={images} />)
  },
}
