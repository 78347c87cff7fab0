import { dialog } from '@/core/dialog/dialog'
import type { EntryState } from '../activityTypes'

/** A new entry has a lucky number that the viewer sees after a share; then a message tells it. */
export function tellLuckyNumber(former: EntryState, own: EntryState) {
  const [before, now] = [former, own].map((state) => state.get('data').first())
  if (!now) return
  const isSame = before?.get('key') === now.get('key')
  const isShown = Number(now.get('isShowTip')) === 1
  if (!isSame && !isShown) dialog.openWxShareTip('分享到朋友圈\n可查看幸运号码！')
  if (isSame && isShown && Number(before?.get('isShowTip')) !== 1) dialog.message(now.get('tip'))
}
