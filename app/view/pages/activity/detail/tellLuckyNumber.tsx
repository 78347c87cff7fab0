import { rootNavigator } from '@/core/navigation/rootNavigator'
import { prompts } from '@/core/overlay/prompts'
import { WxShareTip } from '@/core/panel/WxShareTip'
import { message } from '@/core/util/message'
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
