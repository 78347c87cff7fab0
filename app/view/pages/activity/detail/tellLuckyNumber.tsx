import { message } from '@/core/dialog/message'
import { WxShareTip } from '@/core/dialog/WxShareTip'
import { prompts } from '@/core/overlay/prompts'
import { rootNavigator } from '@/core/page/rootNavigator'
import type { EntryState } from '../activityTypes'

/** A new entry has a lucky number that the viewer sees after a share; then a message tells it. */
export function tellLuckyNumber(former: EntryState, own: EntryState, screen?: string) {
  const [before, now] = [former, own].map((state) => state.get('data').first())
  if (!now) return
  const isSame = before?.get('key') === now.get('key')
  const isShown = Number(now.get('isShowTip')) === 1
  if (!isSame && !isShown) prompts.add(screen, () => <WxShareTip text={'分享到朋友圈\n可查看幸运号码！'} />)
  const isNew = isSame && isShown && Number(before?.get('isShowTip')) !== 1
  if (isNew && rootNavigator.isInFront(screen)) message(now.get('tip'))
}
