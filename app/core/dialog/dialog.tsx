import { page } from '@/core/page/page'
import { confirm, input } from './confirm'
import { closeLoading, openLoading } from './loading'
import { message } from './message'
import { openCommentWarn } from './openCommentWarn'
import { openErrorTopTip, openExceptionTopTip, openToast, openTopTip, openTopTipPermission } from './tips'

/**
 * Everything that pages show above themselves. What an overlay of its own needs (messages, tips,
 * confirmations, the spinner) is imported from its own file, since this one imports the overlays.
 */
export const dialog = {
  message,
  confirm,
  input,
  openLoading,
  closeLoading,
  openTopTip,
  openErrorTopTip,
  openExceptionTopTip,
  openTopTipPermission,
  openToast,
  openCommentWarn,
  hideView: (node?: number) => page.hideView(node),
}
