import type { StyleProp, ViewStyle } from 'react-native'
import { confirm, input } from '@/core/dialog/confirm'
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

const MOST_PICTURES = 9

/**
 * Everything that pages show above themselves. The overlays that this file imports take what they need
 * of it (messages, tips, confirmations, the spinner) from the files below.
 */
export const dialog = {
  message,
  confirm,
  input,
  openActivityInput: input,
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

  /** Offers to copy the text, in a bubble at the position. */
  openCopyTip(clipText: string, position: StyleProp<ViewStyle>) {
    page.showView(<CopyTip clipText={clipText} style={position} />)
  },

  openWxShareTip(text: string, next?: () => void) {
    page.showView(<WxShareTip text={text} next={next} />)
  },

  /** Shares what the screen has set with `setConfig` of the share service. */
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

  /** Lets the user pick pictures and uploads them. Rejects when none was picked. */
  async openImageUpload(props: Omit<ImageUploadViewProps, 'images'>) {
    // The first screen does without this code.
    const [{ ImageUploadView }, { imagePicker }] = await Promise.all([
      import('@/core/upload/ImageUploadView'),
      import('@/core/upload/imagePicker'),
    ])
    const images = await imagePicker.openImage(MOST_PICTURES)
    page.showView(<ImageUploadView {...props} images={images} />)
  },
}
